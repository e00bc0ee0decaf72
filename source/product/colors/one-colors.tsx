import { useNavigation } from '@react-navigation/native';
import { Pressable } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ANALYTICS_OTHER_COLORS_LIST } from '../../analytics/analytics-lists.constants';
import { useProductContext } from '../../catalog-data/products/product.provider';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { getImageMobile } from '../../components/pictures/image-url';
import { Picture } from '../../components/pictures/picture';
import { color, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import type { ScreenProps } from '../../routing/route.types';
import { getProductPageParams } from '../../product-cards/product-card.model';
import { CheckBadge } from '../check-badge';
import { getColorsNames } from '../information/product-facts.model';

export const OTHER_COLORS_CARD_WIDTH = 55;
const TAP_ANIMATION_DELAY_TIME = 100;
const STEP = { duration: TAP_ANIMATION_DELAY_TIME };

type OneColorsBlockProps = {
  colorId: number;
  /** The product that the page shows. */
  productId: number;
  productsOtherColors: Record<string, ProductCard>;
};

/** A product in one of its colours. A tap shows it on the same page. */
export function OneColorsBlock({ colorId, productId, productsOtherColors }: OneColorsBlockProps) {
  const navigation = useNavigation<ScreenProps<'product'>['navigation']>();
  const colorNames = useProductContext((store) => store.productsColors);
  const styles = useStyles();
  const scale = useSharedValue(1);
  const look = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  const product = productsOtherColors[colorId]!;
  const isShown = colorId === productId;
  const show = () =>
    navigation.setParams({
      ...getProductPageParams(product, ANALYTICS_OTHER_COLORS_LIST),
      initialSwiperSlide: undefined,
    });
  const press = () =>
    scale.set(
      withSequence(
        withTiming(0.8, STEP),
        withDelay(
          TAP_ANIMATION_DELAY_TIME,
          withTiming(1, STEP, (hasEnded) => {
            if (hasEnded) scheduleOnRN(show);
          }),
        ),
      ),
    );

  return (
    <Pressable
      testID="other-color"
      role="radio"
      aria-checked={isShown}
      aria-label={getColorsNames(product.colors, colorNames).join(', ')}
      onPress={isShown ? undefined : press}
      style={isShown ? undefined : pressableStyle}
    >
      <Animated.View style={look}>
        <Picture
          uri={getImageMobile(product.images[0], OTHER_COLORS_CARD_WIDTH, OTHER_COLORS_CARD_WIDTH)}
          width={OTHER_COLORS_CARD_WIDTH}
          height={OTHER_COLORS_CARD_WIDTH}
          priority="high"
          style={styles.picture}
        />
        {isShown && <CheckBadge />}
      </Animated.View>
    </Pressable>
  );
}

const useStyles = createStyle(({ colorValue }) => ({
  picture: {
    borderWidth: 1,
    borderColor: colorValue(color.otherProductColorsBorder, color.grayMedial),
    borderRadius: OTHER_COLORS_CARD_WIDTH / 2,
    backgroundColor: color.white,
  },
}));
