import { Pressable, Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { getImageMobile } from '../../components/pictures/image-url';
import { Picture } from '../../components/pictures/picture';
import { PriceMemo } from '../../components/prices/price';
import { DEVICE_WIDTH, font, indent, lineHeight, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { ProductGlobalSize } from '../lines/product-global-size.block';
import { MonoPayPartsBadge } from './mono-pay-parts-badge.block';
import { getLineSize, type PayPartsProduct } from './pay-parts.model';

const MONO_PRODUCT_IMG_SIZE = Math.floor(DEVICE_WIDTH / 4);

type MonobankProductItemProps = { product: PayPartsProduct; onPress: () => void };

export function MonobankProductItem({ product, onPress }: MonobankProductItemProps) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  return (
    // Not accessible itself, because the button inside it is enough for a screen reader.
    <Pressable
      testID="pay-parts-product"
      accessible={false}
      tabIndex={-1}
      onPress={onPress}
      style={(state) => [styles.card, pressableStyle(state)]}
    >
      <View style={styles.row}>
        <View>
          <Picture
            uri={getImageMobile(product.images[0], MONO_PRODUCT_IMG_SIZE, MONO_PRODUCT_IMG_SIZE)}
            width={MONO_PRODUCT_IMG_SIZE}
            height={MONO_PRODUCT_IMG_SIZE}
            resizeMode="cover"
            style={styles.picture}
          />
          <MonoPayPartsBadge />
        </View>
        <View style={styles.info}>
          <Text numberOfLines={2} style={styles.title}>
            {product.name}
          </Text>
          <ProductGlobalSize internationalSize={getLineSize(product)} />
          <PriceMemo price={product.price} salePrice={product.salePrice} style={styles.price} />
        </View>
      </View>
      <Button primary onPress={onPress}>
        <ButtonText>{i18n._('GTmYHF') /* Оформити замовлення */}</ButtonText>
      </Button>
    </Pressable>
  );
}

const useStyles = createStyle(({ tone }) => ({
  card: {
    gap: indent.doubleMiddle,
    padding: indent.doubleMiddle,
    borderRadius: indent.medial,
    backgroundColor: tone.surface,
  },
  row: { flexDirection: 'row', gap: indent.default },
  picture: { borderRadius: indent.small },
  info: { flex: 1, gap: indent.small },
  title: {
    fontSize: font.preDefaultFont,
    lineHeight: lineHeight.preDefault,
    color: tone.ink,
  },
  price: { justifyContent: 'flex-start', gap: indent.small, marginTop: 'auto' },
}));
