import { Pressable, StyleSheet, Text } from 'react-native';
import { PriceMemo } from '../../components/prices/price';
import { color, font, indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { ProductTitle } from '../../product-cards/title/product-title.block';
import { FavoriteCardSizesBlock } from './favorite-card-sizes';
import { useFavoriteCard } from './favorite-card.provider';

type FavoriteCardTextProps = { isDark: boolean; onPress: () => void };

/** The text below the picture. Its height is the same for every product, so that all cards are equally high. */
export function FavoriteCardText({ isDark, onPress }: FavoriteCardTextProps) {
  return (
    <Pressable role="link" onPress={onPress} style={styles.block}>
      <Lines isDark={isDark} />
      <FavoriteCardSizesBlock isDark={isDark} />
    </Pressable>
  );
}

function Lines({ isDark }: { isDark: boolean }) {
  const { i18n } = useLocalesContext();
  const { product, isAvailable } = useFavoriteCard();
  return (
    <>
      <ProductTitle product={product} isDeclinated />
      {isAvailable && product.price !== 0 && (
        <PriceMemo
          price={product.price}
          salePrice={product.salePrice}
          style={styles.price}
          externalSalePriceTextStyle={styles.mainPrice}
          externalPriceTextStyle={styles.oldPrice}
          oldPriceContainerStyle={styles.oldPriceBox}
        />
      )}
      {!isAvailable && (
        <Text numberOfLines={1} style={[styles.outOfStock, isDark && styles.outOfStockDARK]}>
          {i18n._('iLEI9b') /* Товару немає в наявності */}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  block: { height: 86, padding: indent.small, paddingBottom: indent.medial, gap: indent.mini },
  // Two long prices take two lines, which just fit above the sizes.
  price: { flexWrap: 'wrap', justifyContent: 'flex-start', columnGap: indent.medial },
  mainPrice: { fontSize: font.defaultFont },
  oldPrice: { fontSize: font.smallFont },
  oldPriceBox: { paddingHorizontal: 0 },
  outOfStock: {
    fontSize: font.smallFont,
    lineHeight: 20,
    textAlign: 'center',
    color: color.saleBadge,
    backgroundColor: color.alertLight,
  },
  outOfStockDARK: { backgroundColor: color.saleBadgeTransparent },
});
