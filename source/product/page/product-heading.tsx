import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TITLE_PARTS } from '../../catalog-data/products/product.constants';
import { Product } from '../../catalog-data/products/product.model';
import type { ProductFull } from '../../catalog-data/products/product.schema';
import { PriceMemo } from '../../components/prices/price';
import { color, font, indent } from '../../components/theme/style.constants';
import { ProductTitle } from '../../product-cards/title/product-title.block';

type ProductHeadingProps = { product: ProductFull; isProductAvailable: boolean };

export const ProductHeading = memo(function ProductHeading({ product, isProductAvailable }: ProductHeadingProps) {
  const { price, salePrice } = product;
  return (
    <View style={styles.block}>
      <View accessible role="heading" style={styles.title}>
        <ProductTitle product={product} part={TITLE_PARTS.productType} styleDeclinated={styles.kind} />
        <ProductTitle product={product} part={TITLE_PARTS.fullProductName} style={styles.name} />
      </View>
      {isProductAvailable && (
        <PriceMemo
          price={price}
          salePrice={salePrice}
          style={styles.price}
          externalSalePriceTextStyle={[styles.mainPrice, Product.getSalePercent(product) !== null && styles.reduced]}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  block: { gap: indent.small, paddingHorizontal: indent.doubleMiddle },
  title: { gap: indent.small },
  kind: { fontSize: font.defaultFont },
  name: { fontSize: font.font20 },
  price: { justifyContent: 'flex-start', gap: indent.medial },
  mainPrice: { fontSize: font.largeFont },
  reduced: { color: color.alert },
});
