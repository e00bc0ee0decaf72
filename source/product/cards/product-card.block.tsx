import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ProductCard as ProductRecord } from '../../catalog-data/products/product.schema';
import { color, indent } from '../../components/theme/style.constants';
import { useThemeContext } from '../../components/theme/theme.provider';
import { useNavigation } from '../../routing/navigation.model';
import { BadgeRow } from './badges.block';
import { CardText } from './card-text';
import { DISPLAY_OPTIONS, type DisplayOption } from './display-options.constants';
import { LabelStrip } from './labels.block';
import { Likes } from './likes';
import { MiniImage360Viewer } from './mini-image-360.block';
import { DOT_BAR_OVERLAP, MiniSwiperBlock } from './mini-swiper.block';
import { pictureFrame } from './picture-frame.styles';
import { PressFlash } from './press-flash';
import {
  CARD_PADDING,
  ONE_COLUMN_CARD_WIDTH,
  ONE_COLUMN_IMG_WIDTH,
  PRODUCT_CARD_WIDTH,
  PRODUCT_IMG_WIDTH,
} from './product-card.constants';
import { getCardTarget, getCardView, type CardFacts } from './product-card.model';
import { SizesStrip } from './sizes-strip';
import { useIsBlackFriday } from './use-card-facts';
import { useOwnState } from './use-own-state';

type ProductCardProps = CardFacts & {
  product: ProductRecord;
  /** Shows the heart even on a product that is not available. */
  hasFavorite?: boolean;
  shouldDisplayInOneColumn?: boolean;
  /** The list's name for the analytics, handed on to the product's page. */
  list?: string;
  displayOption?: DisplayOption;
};

/** A tap that follows sooner would open a second page. */
const DOUBLE_TAP = 300;

/** A product in a list. Lists reuse a card for other products: whatever it holds is tied to the one it shows. */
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
  const [slide, setSlide] = useOwnState(product.id, 0);
  const [tappedAt, setTappedAt] = useOwnState<number | null>(product.id, null);

  const view = getCardView({ product, displayOption, isBlackFriday, ...facts });
  if (!view) return null;

  // A reload may have taken the picture away that was shown.
  const currentSlide = Math.min(slide, view.images.length - 1);
  const imageSize = shouldDisplayInOneColumn ? ONE_COLUMN_IMG_WIDTH : PRODUCT_IMG_WIDTH;
  const face = isDark ? styles.faceDARK : styles.faceLIGHT;

  const open = () => {
    const now = performance.now();
    if (tappedAt !== null && now - tappedAt < DOUBLE_TAP) return;
    setTappedAt(now);
    const { action, name, params } = getCardTarget({ product, displayOption, list, slide: currentSlide });
    navigation[action](name, params);
  };

  return (
    <View testID="product-card" style={[shouldDisplayInOneColumn ? styles.wideCard : styles.card, face]}>
      <View style={[pictureFrame, styles.picture]}>
        {view.frames ? (
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={open}
            style={[styles.preview, { height: imageSize - DOT_BAR_OVERLAP }]}
          >
            <MiniImage360Viewer productId={product.id} srcset={view.frames} width={imageSize} />
          </Pressable>
        ) : (
          <MiniSwiperBlock
            productId={product.id}
            images={view.images}
            imageSize={imageSize}
            currentSlide={currentSlide}
            setCurrentSlide={setSlide}
            onPress={open}
          />
        )}
        <LabelStrip label={view.label} style={styles.label} />
        <BadgeRow {...view.badges} rowStyle={styles.badges} />
        {view.hasHeart && <Likes product={product} count={view.likes} style={styles.likes} />}
      </View>
      <CardText product={product} view={view} isDark={isDark} onPress={open} />
      {tappedAt !== null && <PressFlash key={tappedAt} style={face} />}
      {!view.isCompact && <SizesStrip productId={product.id} sizes={view.sizes} isDark={isDark} />}
    </View>
  );
});

const card = { paddingBottom: indent.medial, borderRadius: 5, overflow: 'hidden' } as const;

const styles = StyleSheet.create({
  card: { ...card, width: PRODUCT_CARD_WIDTH },
  wideCard: { ...card, width: ONE_COLUMN_CARD_WIDTH },
  faceLIGHT: { backgroundColor: color.white },
  faceDARK: { backgroundColor: color.colorBlockColorPrimary },
  picture: { marginTop: CARD_PADDING, marginHorizontal: CARD_PADDING },
  // Ends where the picture of the card beside it ends.
  preview: { marginBottom: DOT_BAR_OVERLAP, overflow: 'hidden' },
  badges: { top: indent.medial, left: indent.middle },
  likes: { top: indent.medial, right: indent.medial },
  label: { bottom: DOT_BAR_OVERLAP },
});
