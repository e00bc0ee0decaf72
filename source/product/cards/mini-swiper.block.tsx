import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getImageMobile } from '../../components/pictures/image-address';
import { Picture } from '../../components/pictures/picture';
import { color, DEVICE_WIDTH } from '../../components/theme/style.constants';
import { useThemeContext } from '../../components/theme/theme.provider';
import { PagedScrollView } from '../../platform/scrolling/paged-scroll-view';
import { useIsRowInView } from '../lists/visible-rows.provider';
import { useOwnState } from './use-own-state';
import { useSidewaysScroll } from './use-sideways-scroll';

type MiniSwiperProps = {
  /** Whose pictures these are: for another product the swiper is back at its start. */
  productId: number;
  images: string[];
  imageSize?: number;
  currentSlide: number;
  setCurrentSlide: (slide: number) => void;
  onPress: () => void;
};

/** How much of the picture's bottom the dots cover. */
export const DOT_BAR_OVERLAP = 15;

/** A product's pictures, one at a time, above a row of dots. */
export function MiniSwiperBlock({
  productId,
  images,
  imageSize = DEVICE_WIDTH,
  currentSlide,
  setCurrentSlide,
  onPress,
}: MiniSwiperProps) {
  const isDark = useThemeContext((theme) => theme.isDark);
  const isInView = useIsRowInView(productId);
  const [isSwiped, setIsSwiped] = useOwnState(productId, false);
  const scroll = useSidewaysScroll(`${productId} ${imageSize}`, currentSlide * imageSize, (offset) => {
    if (offset > 0 && !isSwiped) setIsSwiped(true);
    const slide = Math.round(offset / imageSize);
    if (slide !== currentSlide) setCurrentSlide(slide);
  });

  // Until somebody may swipe, the picture shown is the only one.
  const reach = isInView || isSwiped ? 1 : 0;
  const square = { width: imageSize, height: imageSize };
  const offsets = images.map((_, slide) => slide * imageSize);

  return (
    <View style={square}>
      <PagedScrollView
        {...scroll}
        testID="card-pictures"
        snapToOffsets={offsets}
        disableIntervalMomentum
        decelerationRate="fast"
        contentContainerStyle={{ width: images.length * imageSize, height: imageSize }}
      >
        {images.map(
          (image, slide) =>
            Math.abs(slide - currentSlide) <= reach && (
              // By place, so that a reused card keeps its views.
              <Pressable
                key={slide}
                accessible={false}
                tabIndex={-1}
                onPress={onPress}
                style={[styles.page, { left: offsets[slide] }]}
              >
                <View style={[styles.window, { height: imageSize - DOT_BAR_OVERLAP }]}>
                  <Picture
                    uri={getImageMobile(image, imageSize, imageSize, false)}
                    {...square}
                    resizeMode="cover"
                    priority={slide === 0 ? 'high' : 'normal'}
                    // A reused card would fade its first picture in each time, which a fling pays for dearly.
                    isAnimated={slide > 0}
                  />
                </View>
              </Pressable>
            ),
        )}
      </PagedScrollView>
      <Dots count={images.length} current={currentSlide} isDark={isDark} />
    </View>
  );
}

const Dots = memo(function Dots({ count, current, isDark }: { count: number; current: number; isDark: boolean }) {
  const [plain, active] = isDark ? [styles.dotDARK, styles.dotActiveDARK] : [styles.dotLIGHT, styles.dotActiveLIGHT];
  return (
    <View style={[styles.controls, isDark && styles.controlsDARK]}>
      {Array.from({ length: count }, (_, slide) => (
        <View
          key={slide}
          testID={slide === current ? 'card-dot-current' : 'card-dot'}
          style={[styles.dot, slide === current ? active : plain]}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { position: 'absolute', top: 0, bottom: 0 },
  // Ends above the dots, or a hairline of the picture would show around them. Pictures are light in both themes, so
  // on this ground one that is on its way leaves no hole.
  window: { overflow: 'hidden', backgroundColor: color.grayLighter },
  controls: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: DOT_BAR_OVERLAP,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    backgroundColor: color.white,
    pointerEvents: 'none',
  },
  controlsDARK: { backgroundColor: color.darkInfoBlock },
  dot: { width: 3, height: 3, borderRadius: 1.5 },
  dotLIGHT: { backgroundColor: color.promotionModalBorder },
  dotDARK: { backgroundColor: color.grayMedial },
  dotActiveLIGHT: { backgroundColor: color.dark },
  dotActiveDARK: { backgroundColor: color.grayLighter },
});
