import { StyleSheet, View } from 'react-native';
import type { ProductFull } from '../../catalog-data/products/product.schema';
import { getImageMobile } from '../../components/pictures/image-url';
import { Picture } from '../../components/pictures/picture';
import { PriceMemo } from '../../components/prices/price';
import { DEVICE_WIDTH, font, indent, lineHeight } from '../../components/theme/style.constants';
import { ProductTitle } from '../../product-cards/title/product-title.block';

const PICTURE_SIZE = Math.floor(DEVICE_WIDTH / 4);

export function ShortProductInfoBlock({ product }: { product: ProductFull }) {
  return (
    <View style={styles.row}>
      <Picture
        uri={getImageMobile(product.images[0], PICTURE_SIZE, PICTURE_SIZE)}
        width={PICTURE_SIZE}
        height={PICTURE_SIZE}
        resizeMode="cover"
        style={styles.picture}
      />
      <View style={styles.text}>
        <ProductTitle
          product={product}
          numberOfLines={2}
          style={styles.title}
          styleProductName={styles.plain}
          styleBrandName={styles.plain}
        />
        <PriceMemo
          price={product.price}
          salePrice={product.salePrice}
          style={styles.price}
          oldPriceContainerStyle={styles.oldPrice}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: indent.default },
  picture: { borderRadius: indent.small },
  text: { flex: 1, gap: indent.medial },
  title: { fontSize: font.defaultFont, lineHeight: lineHeight.default },
  plain: { fontWeight: 'normal' },
  price: { flexWrap: 'wrap', justifyContent: 'flex-start', columnGap: indent.medial },
  oldPrice: { paddingHorizontal: 0 },
});
