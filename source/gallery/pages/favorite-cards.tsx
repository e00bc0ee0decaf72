/*
 * Shows the favourite cards for the special products, each under its slug. The loaded products
 * first go through an effect into the store of favourites, and the cards are drawn from that
 * store, not from the loaded value. Until the effect has run, the grid shows whatever favourites
 * are there already.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useBrandsContext } from '../../catalog-data/brands/brands.provider';
import { toFavorites, WHOLE_PRODUCT } from '../../catalog-data/favorites/favorites.model';
import { useFavoriteProducts } from '../../catalog-data/favorites/use-favorite-products';
import { pickRecords } from '../../catalog-data/normalize-data';
import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { color, font, indent } from '../../components/theme/style.constants';
import { CARDS_LIST_HORIZONTAL_INDENT } from '../../favorites/card/favorite-card.constants';
import { FavoriteProductCard } from '../../favorites/card/favorite-product-card';
import { useSpecialProducts } from '../use-special-products';

export const isWholeScreen = true;

/** The special products as favourites, with none to four sizes followed. */
export default function FavoriteCardsPage() {
  const { value, error, reload } = useSpecialProducts();
  const brands = useBrandsContext((store) => store.brands);
  const { favoriteProducts, favoriteProductsList, forceUpdateFavoriteProducts } = useFavoriteProducts();

  // The number of sizes followed goes round from 0 to 4 with the index. The third product, index
  // 2, with sizes S, M and L gets M, S and WHOLE_PRODUCT, in this order after the reversal.
  useEffect(() => {
    const products = Object.values(value?.productsData ?? {}).map((product, index) => ({
      ...product,
      favoriteSizes: [WHOLE_PRODUCT, ...Object.keys(product.sizes).slice(0, index % 5)].reverse(),
    }));
    // Before the products have loaded the list is empty, and writing it would wipe the favourites.
    if (products.length > 0) forceUpdateFavoriteProducts(toFavorites(products));
  }, [value, forceUpdateFavoriteProducts]);

  if (error) return <LoadFailedBlock error={error} onRetry={reload} />;
  return (
    <ScrollView testID="samples" contentContainerStyle={styles.grid}>
      {pickRecords(favoriteProducts, favoriteProductsList ?? []).map((product) => (
        <View key={product.id} testID={`sample-${product.unique}`} style={styles.cell}>
          <Text style={styles.caption}>{product.unique}</Text>
          <FavoriteProductCard product={product} brand={brands[product.brandId]} list="gallery" />
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Each cell adds a padding of indent.small, so the grid takes that much off its own to keep the
 * cards at CARDS_LIST_HORIZONTAL_INDENT from the edge.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: CARDS_LIST_HORIZONTAL_INDENT - indent.small },
  cell: { gap: indent.mini, padding: indent.small },
  caption: { fontSize: font.smallFont, color: color.gray },
});
