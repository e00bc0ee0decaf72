import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { ProductCard as ProductRecord } from '../catalog-data/products/product.schema';
import { darkTone, indent, lightTone } from '../components/theme/style.constants';
import { useThemeContext } from '../components/theme/theme.provider';
import { useNavigation } from '../routing/navigation.model';
import { CardText } from './card-text';
import { DISPLAY_OPTIONS, type DisplayOption } from './display-options.constants';
import { CardPicture } from './picture/card-picture.block';
import { CardPictureProvider } from './picture/card-picture.provider';
import { useSlide } from './picture/use-slide';
import { PressFlash } from './press-flash.block';
import {
  CARD_PADDING,
  ONE_COLUMN_CARD_WIDTH,
  ONE_COLUMN_IMG_WIDTH,
  PRODUCT_CARD_WIDTH,
  PRODUCT_IMG_WIDTH,
} from './product-card.constants';
import { getCardTarget, getCardView, type CardFacts } from './product-card.model';
import { CardProvider, useCard } from './product-card.provider';
import { SizesStrip } from './sizes-strip';
import { useIsBlackFriday } from './use-card-facts';
import { useCardTap } from './use-card-tap';

type ProductCardProps = CardFacts & {
  product: ProductRecord;
  /** Shows the heart even on a product that is not available. */
  hasFavorite?: boolean;
  shouldDisplayInOneColumn?: boolean;
  /** The list's name for the analytics, handed on to the product's page. */
  list?: string;
  displayOption?: DisplayOption;
};

/**
 * A product in a list. Lists reuse a card for other products. The card's state, such as the current picture, is then
 * reset. `CardFrame` doesn't receive the product, so a change of product redraws only the innermost components.
 */
export const ProductCard = memo(function ProductCard({
  product,
  shouldDisplayInOneColumn = false,
  list,
  displayOption = DISPLAY_OPTIONS.default,
  ...facts
}: ProductCardProps) {
  const navigation = useNavigation();
  const isDark = useThemeContext((theme) => theme.isDark);
  const isBlackFriday = useIsBlackFriday(product);
  const [slide, onSlide] = useSlide(product);
  const { tappedAt, onPress } = useCardTap(product.id, () => {
    const { action, name, params } = getCardTarget({ product, displayOption, list, slide });
    navigation[action](name, params);
  });

  const view = getCardView({ product, displayOption, isBlackFriday, ...facts });
  if (!view) return null;

  return (
    <CardProvider value={{ view, tappedAt }}>
      <CardPictureProvider value={{ view, slide, onSlide }}>
        <CardFrame
          isDark={isDark}
          isWide={shouldDisplayInOneColumn}
          isCompact={view.isCompact}
          isTurning={view.frames !== null}
          onPress={onPress}
        />
      </CardPictureProvider>
    </CardProvider>
  );
});

type CardFrameProps = { isDark: boolean; isWide: boolean; isCompact: boolean; isTurning: boolean; onPress: () => void };

const CardFrame = memo(function CardFrame({ isDark, isWide, isCompact, isTurning, onPress }: CardFrameProps) {
  const size = isWide ? ONE_COLUMN_IMG_WIDTH : PRODUCT_IMG_WIDTH;
  const face = isDark ? styles.faceDARK : styles.faceLIGHT;
  return (
    <View testID="product-card" style={[isWide ? styles.wideCard : styles.card, face]}>
      <CardPicture size={size} isTurning={isTurning} onPress={onPress} style={styles.picture} />
      <CardText isCompact={isCompact} isDark={isDark} onPress={onPress} />
      <TapAnswer face={face} />
      {!isCompact && <SizesStrip isDark={isDark} />}
    </View>
  );
});

function TapAnswer({ face }: { face: ViewStyle }) {
  const { tappedAt } = useCard();
  return tappedAt !== null && <PressFlash key={tappedAt} style={face} />;
}

const card = { paddingBottom: indent.medial, borderRadius: 5, overflow: 'hidden' } as const;

const styles = StyleSheet.create({
  card: { ...card, width: PRODUCT_CARD_WIDTH },
  wideCard: { ...card, width: ONE_COLUMN_CARD_WIDTH },
  faceLIGHT: { backgroundColor: lightTone.block },
  faceDARK: { backgroundColor: darkTone.block },
  picture: { marginTop: CARD_PADDING, marginHorizontal: CARD_PADDING },
});
