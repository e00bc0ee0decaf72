import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { useLastViewedProductsContext } from '../../catalog-data/last-viewed/last-viewed.provider';
import { DEVICE_WIDTH, indent } from '../../components/theme/style.constants';
import { PRODUCT_CARD_WIDTH } from '../../product-cards/product-card.constants';
import type { ScrollSignals } from '../../product/lists/scroll-signals.model';
import { useIsRowInView } from '../../product-cards/visible-rows.provider';
import { LastViewedProducts } from '../../product/piles/last-viewed-products.block';

/**
 * The pile of recently viewed products. While the customer scrolls the list, its `signals` make the pile's cards tilt.
 */
export function LastViewedPile({ signals }: { signals: ScrollSignals }) {
  const products = useLastViewedProductsContext((store) => store.lastViewedProducts);
  const ids = useLastViewedProductsContext((store) => store.lastViewedProductsList);
  const trigger = useStore(signals, ({ pileTrigger }) => pileTrigger);
  const isInView = useIsRowInView('last-viewed');
  return (
    <View testID="last-viewed-pile" style={styles.pile}>
      <LastViewedProducts data={products} filterList={ids} animationTriger={trigger} isInView={isInView} />
    </View>
  );
}

const styles = StyleSheet.create({
  pile: {
    alignSelf: 'center',
    width: PRODUCT_CARD_WIDTH,
    height: DEVICE_WIDTH / 2 + 100,
    marginBottom: indent.extraLarge,
  },
});
