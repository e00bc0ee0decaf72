import { ScrollView, Text, View } from 'react-native';
import { pickRecords } from '../../catalog-data/normalize-data';
import { useProductContext } from '../../catalog-data/products/product.provider';
import { font, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { unknownToError } from '../../core/errors/errors';
import { useLoad } from '../../core/stores/use-load';
import { ProductCard } from '../../product-cards/product-card.block';
import { useCardFacts } from '../../product-cards/use-card-facts';

/**
 * Recommendations for a customer who has found nothing. A failure is only logged, because the customer hasn't asked for
 * recommendations.
 */
export function ProductRecommendedGroup() {
  const styles = useStyles();
  const getCardFacts = useCardFacts();
  const groups = useProductContext((store) => store.productsRecommendedGroups);
  const known = useProductContext((store) => store.productsRecommended);
  const getGroups = useProductContext((store) => store.getProductsRecommendedGroups);

  useLoad(
    () =>
      getGroups().catch((error: unknown) => {
        throw unknownToError(error).addScope('handleGetProductsRecommendedGroups [product-recommended-group.block]');
      }),
    [getGroups],
  );

  return groups.map(({ id, name, productsList }) => {
    const products = pickRecords(known, productsList);
    if (products.length === 0) return null;
    return (
      <View key={id} testID="recommended-group" style={styles.group}>
        {!!name && (
          <Text role="heading" aria-level={2} style={styles.title}>
            {name}
          </Text>
        )}
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.cards}
        >
          {products.map((product) => (
            <ProductCard key={product.id} product={product} {...getCardFacts(product)} />
          ))}
        </ScrollView>
      </View>
    );
  });
}

const useStyles = createStyle(({ tone }) => ({
  group: { gap: indent.medial },
  title: {
    paddingHorizontal: indent.default,
    fontSize: font.bigFont,
    fontWeight: '700',
    color: tone.ink,
  },
  cards: { gap: indent.medial, paddingHorizontal: indent.medial },
}));
