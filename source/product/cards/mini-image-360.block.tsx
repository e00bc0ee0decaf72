import { memo, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { steps } from 'react-native-reanimated';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { LoaderDots } from '../../components/loading/loader-dots';
import { getImageMobile } from '../../components/pictures/image-address';
import { Picture } from '../../components/pictures/picture';
import { color, DEVICE_WIDTH, indent } from '../../components/theme/style.constants';
import { useColorValue } from '../../components/theme/theme.provider';
import { CachedImage } from '../../platform/views/cached-image';
import { useIsRowInView } from '../lists/visible-rows.provider';
import { toWholePixels } from './whole-pixels';

type MiniImage360Props = {
  /** Its row in a long list. */
  productId: number;
  srcset: string[];
  width?: number;
};

const FRAME_DURATION = 60;

/** Frames are asked for in the size of the product's page, which then finds them in the cache. */
export const normalizeSetForPreloading = (addresses: string[]) =>
  addresses.map((address) => ({
    uri: getImageMobile(address, DEVICE_WIDTH, DEVICE_WIDTH, false),
    priority: 'high' as const,
  }));

/** A product that turns. Out of view it is its first frame and nothing more. */
export const MiniImage360Viewer = memo(function MiniImage360Viewer({
  productId,
  srcset,
  width = DEVICE_WIDTH,
}: MiniImage360Props) {
  const isInView = useIsRowInView(productId);
  const isFocused = useIsScreenFocused();
  const square = { width, height: width };

  return (
    <View testID="preview-360" style={[styles.container, square]}>
      <Picture uri={getImageMobile(srcset[0], width, width, false)} {...square} resizeMode="cover" priority="high" />
      {isInView && isFocused && srcset.length > 0 && <Frames key={srcset.join()} srcset={srcset} width={width} />}
    </View>
  );
});

/** All frames side by side, like a film that jumps on by one at a time: no script runs while it turns. */
function Frames({ srcset, width }: { srcset: string[]; width: number }) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const arrived = useRef(new Set<number>());
  const loaderFace = useColorValue(color.white06, color.loaderDarkBackgroundLightest);

  // Whole pixels, or the product would tremble from frame to frame.
  const side = toWholePixels(width);
  const count = srcset.length;
  const turning = useMemo(
    () => ({
      animationName: { from: { transform: [{ translateX: 0 }] }, to: { transform: [{ translateX: -side * count }] } },
      animationDuration: FRAME_DURATION * count,
      animationTimingFunction: steps(count, 'jump-end'),
      animationIterationCount: 'infinite' as const,
    }),
    [side, count],
  );

  if (state === 'failed') return <Picture width={width} height={width} style={styles.failure} />;

  const arrive = (frame: number) => {
    if (arrived.current.add(frame).size === count) setState('loaded');
  };

  return (
    <>
      <Animated.View testID="preview-360-frames" style={[styles.film, state === 'loaded' ? turning : styles.unseen]}>
        {normalizeSetForPreloading(srcset).map(({ uri, priority }, frame) => (
          <View key={frame} style={{ width: side, height: side }}>
            <CachedImage
              uri={uri}
              fit="cover"
              priority={priority}
              cachePolicy="memory-disk"
              onLoad={() => arrive(frame)}
              onError={() => setState('failed')}
            />
          </View>
        ))}
      </Animated.View>
      {state === 'loading' && (
        <View style={[styles.loader, { backgroundColor: loaderFace }]}>
          <LoaderDots style={styles.dots} dotStyle={styles.dot} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: color.grayLighter },
  film: { position: 'absolute', top: 0, left: 0, flexDirection: 'row' },
  unseen: { opacity: 0 },
  failure: { position: 'absolute' },
  loader: { position: 'absolute', justifyContent: 'center', width: 50, height: 20, borderRadius: indent.small },
  dots: { justifyContent: 'center', gap: indent.middle, marginLeft: 0 },
  dot: { width: 6, height: 6, marginRight: 0 },
});
