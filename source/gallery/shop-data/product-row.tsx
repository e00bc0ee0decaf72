import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useCartContext } from '../../cart/store/cart.provider';
import { Heart } from '../../catalog-data/favorites/heart.block';
import { useLastViewedProductsContext } from '../../catalog-data/last-viewed/last-viewed.provider';
import { Product } from '../../catalog-data/products/product.model';
import { useProductContext } from '../../catalog-data/products/product.provider';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { useFullProductName } from '../../catalog-data/products/use-full-product-name';
import { useSectionsContext } from '../../catalog-data/sections/sections.provider';
import { getSortedProductSize } from '../../catalog-data/sizes/sizes-grid.model';
import { useSizesGridContext } from '../../catalog-data/sizes/sizes-grid.provider';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { color, GLOBAL_STYLES, indent } from '../../components/theme/style.constants';
import { useColorValue } from '../../components/theme/theme.provider';
import { useToaster } from '../../core/toaster/toaster.provider';
import { PlainText } from './plain-parts';

export const ProductRow = memo(function ProductRow({ product }: { product: ProductCard }) {
  const bug = useToaster((toaster) => toaster.bug);
  const getFullName = useFullProductName();
  const sections = useSectionsContext((store) => store.sections);
  const manualSizes = useSizesGridContext((store) => store.manualSizes);
  const getProduct = useProductContext((store) => store.getProduct);
  const setLastViewedProduct = useLastViewedProductsContext((store) => store.setLastViewedProduct);
  const getLastViewedProducts = useLastViewedProductsContext((store) => store.getLastViewedProducts);

  const open = () =>
    Promise.all([getProduct(product.unique), setLastViewedProduct(product.id).then(getLastViewedProducts)]).catch(bug);

  const getProductAmount = useCartContext((store) => store.getProductAmount);
  const addProductsToCart = useCartContext((store) => store.addProductsToCart);
  function addToCart() {
    const { id, articul, sizes } = product;
    const size = Object.keys(sizes).find((size) => sizes[size]) ?? Object.keys(sizes)[0] ?? '';
    addProductsToCart([{ id, articul, size, amount: getProductAmount(id, size) + 1 }]).catch(bug);
  }

  const percent = Product.getSalePercent(product);
  const facts = [
    `${Product.getProductSalePrice(product.salePrice, product.price)} грн`,
    percent && `−${percent}%`,
    Product.isProductAvailable(product) ? 'available' : 'not available',
    getSortedProductSize(product.sizes, manualSizes, sections[product.sectionId]?.id).join(' '),
  ];

  return (
    <View testID={`row-${product.unique}`} style={styles.row}>
      <Pressable role="button" style={GLOBAL_STYLES.flex} onPress={open}>
        <PlainText testID="row-title" style={styles.title}>
          {getFullName(product)}
        </PlainText>
        <PlainText testID="row-facts">{facts.filter(Boolean).join(' · ')}</PlainText>
        <PlainText testID="row-slug" style={styles.slug}>
          {product.unique}
        </PlainText>
      </Pressable>
      <Button whiteBordered testID="to-cart" style={styles.toCart} onPress={addToCart}>
        <ButtonText>+1</ButtonText>
      </Button>
      <Heart product={product} size={24} fillNotActive={useColorValue(color.dark, color.grayLighter)} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: indent.large },
  title: { fontWeight: 'bold' },
  slug: { opacity: 0.6 },
  toCart: { height: 36, paddingHorizontal: indent.doubleMiddle },
});
