import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Heart } from '../../catalog-data/favorites/heart.block';
import { DEFAULT_PRODUCT_DATA } from '../../catalog-data/products/product.constants';
import { Product } from '../../catalog-data/products/product.model';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { MovableView } from '../../components/frame/movable-view';
import { Icon } from '../../components/icons/icon';
import { getImageMobile } from '../../components/pictures/image-url';
import { Picture } from '../../components/pictures/picture';
import { color, DEVICE_WIDTH, font, indent, lineHeight, pressableStyle } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useStableCallback } from '../../components/use-stable-callback';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useSettingsSwitch } from '../../core/settings/settings.provider';
import { DISPLAY_OPTIONS } from '../../product-cards/display-options.constants';
import { ProductTitle } from '../../product-cards/title/product-title.block';
import { useNavigation } from '../../routing/navigation.model';
import { MonoPayPartsBadge } from '../pay-parts/mono-pay-parts-badge.block';
import { AmountControl } from './amount-control';
import { DeleteButton } from './delete-button';
import { LinePrice } from './line-price';
import { ProductBadgeBlock } from './product-badge.block';
import { ProductGlobalSize } from './product-global-size.block';
import { useCartProduct, type CartLineInputs } from './use-cart-product';

type LineProps = CartLineInputs & {
  /** Whether another line follows. */
  isNotLast: boolean;
  /**
   * Whether a missing product is still loading. Until it arrives, its line is empty but has its full height. If it has
   * failed to load, its line is not shown.
   */
  isProductAwaited: boolean;
  /**
   * Whether the cart's total exceeds the server's limit. If so, a line with several pieces gets a delete button,
   * because it may take too many taps to reduce the amount piece by piece.
   */
  isTooDear: boolean;
};

/**
 * A line of the cart. It gets only its own row of the server's answer, so new prices of other lines don't redraw it.
 */
export const CartProduct = memo(function CartProductBlock({ place, ...line }: LineProps & { place: number }) {
  return (
    <MovableView place={place}>
      <Line {...line} />
    </MovableView>
  );
});

function Line({ isNotLast, isProductAwaited, isTooDear, ...inputs }: LineProps) {
  const { product, line, ...control } = useCartProduct(inputs);
  const { navigate } = useNavigation();
  const hasPayParts = useSettingsSwitch('monobank');
  const { rule } = useTone();
  const open = useStableCallback(() => {
    if (!product) return;
    navigate('product', { product: { ...DEFAULT_PRODUCT_DATA, ...product }, unique: product.unique });
  });
  const frame = [styles.line, isNotLast && [styles.rule, { borderColor: rule }]];
  if (product === undefined) return isProductAwaited && <View style={frame} />;

  const { size, articul } = inputs.cartItem;
  const isLastPiece = product?.sizes[size] === 1;

  return (
    // Not accessible as a whole, because a screen reader would treat the line as a single button. With a screen reader,
    // the title opens the product.
    <Pressable
      testID="cart-line"
      accessible={false}
      tabIndex={-1}
      onPress={open}
      style={(state) => [frame, product && pressableStyle(state)]}
    >
      <LinePicture
        uri={product && getImageMobile(product.images[0], PICTURE_SIZE, PICTURE_SIZE)}
        isAvailable={line.isProductAvailable}
        salePercent={product && Product.getSalePercent(product)}
        isPayParts={product !== null && hasPayParts && inputs.isPayParts}
      />
      <View style={styles.info}>
        {product ? <LineHeading product={product} size={size} onPress={open} /> : <BareHeading articul={articul} />}
        <View style={styles.size}>
          {size !== '' && <ProductGlobalSize internationalSize={size} />}
          {line.isProductAvailable && isLastPiece && <LastPiece />}
        </View>
        <LinePrice line={line} product={product} isProgress={control.isProgress} />
        <View style={styles.control}>
          <AmountControl
            amount={control.inputAmountValue}
            isSoldOut={!line.isProductAvailable}
            isProgress={control.isProgress}
            isCounting={control.isCounting}
            hasPlus={line.summ !== 0 && !isLastPiece}
            onChange={control.handleClickButtonAmount}
            onDelete={control.handleDeleteProductWithCart}
          />
          {/* With a single piece, the amount control itself has a delete button. */}
          {isTooDear && control.inputAmountValue > 1 && <DeleteButton onPress={control.handleDeleteProductWithCart} />}
        </View>
      </View>
    </Pressable>
  );
}

type LinePictureProps = { uri: string | null; isAvailable: boolean; salePercent: number | null; isPayParts: boolean };

const LinePicture = memo(function LinePicture({ uri, isAvailable, salePercent, isPayParts }: LinePictureProps) {
  return (
    <View>
      <Picture
        uri={uri}
        width={PICTURE_SIZE}
        height={PICTURE_SIZE}
        resizeMode="cover"
        style={[styles.picture, !isAvailable && styles.faded]}
      />
      {isAvailable && salePercent !== null && (
        <ProductBadgeBlock text={`-${salePercent}%`} containerCustomStyles={styles.badge} />
      )}
      {isAvailable && isPayParts && <MonoPayPartsBadge />}
    </View>
  );
});

type LineHeadingProps = { product: ProductCard; size: string; onPress: () => void };

const LineHeading = memo(function LineHeading({ product, size, onPress }: LineHeadingProps) {
  return (
    <View style={styles.heading}>
      <Pressable role="link" onPress={onPress} style={(state) => [styles.title, pressableStyle(state)]}>
        <ProductTitle
          product={product}
          numberOfLines={2}
          style={styles.titleText}
          styleProductName={styles.plain}
          styleBrandName={styles.plain}
        />
      </Pressable>
      <Heart product={product} size={16} displayOption={DISPLAY_OPTIONS.cart} productSize={size} />
    </View>
  );
});

/** The heading for a product that the shop sells, but for which the server returned no readable data. */
function BareHeading({ articul }: { articul: string }) {
  const { i18n } = useLocalesContext();
  const { ink } = useTone();
  return <Text style={[styles.titleText, { color: ink }]}>{`${i18n._('AtjXa3') /* Артикул */}: ${articul}`}</Text>;
}

function LastPiece() {
  const { i18n } = useLocalesContext();
  return (
    <View style={styles.lastPiece}>
      <Icon name="warning" width={12} height={12} fill={color.alert} />
      <Text style={styles.lastPieceText}>{i18n._('JHMBWH') /* Останній */}</Text>
    </View>
  );
}

const PICTURE_SIZE = Math.floor(DEVICE_WIDTH / 2.9);
/** High enough for the picture, and for the text and buttons beside it. */
const LINE_HEIGHT = Math.max(PICTURE_SIZE, 132) + 2 * indent.default;

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    gap: indent.doubleMiddle,
    minHeight: LINE_HEIGHT,
    paddingVertical: indent.default,
  },
  rule: { borderBottomWidth: 1 },
  picture: { borderRadius: indent.small },
  faded: { opacity: 0.5 },
  badge: { position: 'absolute', top: indent.middle, left: indent.middle },
  info: { flex: 1, gap: indent.small },
  heading: { flexDirection: 'row', gap: indent.medial },
  title: { flex: 1 },
  titleText: { fontSize: font.preDefaultFont, lineHeight: lineHeight.preDefault },
  plain: { fontWeight: 'normal' },
  // If the picture is higher than the text and buttons beside it, the free space goes below the size.
  size: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.medial,
    minHeight: lineHeight.preDefault,
    marginBottom: 'auto',
  },
  lastPiece: { flexDirection: 'row', alignItems: 'center', gap: indent.small },
  control: { flexDirection: 'row', gap: indent.medial },
  lastPieceText: { fontSize: font.middleFont, color: color.alert },
});
