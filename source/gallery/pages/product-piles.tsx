/*
 * Shows piles of product cards in several sizes, and the best sellers as a one-column slider. The
 * special products are loaded once and shared, and each pile picks its own from them by slug,
 * while the best sellers come from the last viewed store. One boolean goes to the piles and the
 * slider as their animation trigger, so a single button reaches them together. They also stand
 * under one slider provider.
 */
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLastViewedProductsContext } from '../../catalog-data/last-viewed/last-viewed.provider';
import type { ProductCard } from '../../catalog-data/products/product.schema';
import { DEVICE_WIDTH, indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { DISPLAY_OPTIONS } from '../../product-cards/display-options.constants';
import { ONE_COLUMN_CARD_WIDTH, PRODUCT_CARD_WIDTH } from '../../product-cards/product-card.constants';
import { LastViewedProducts } from '../../product/piles/last-viewed-products.block';
import { SliderProducts } from '../../product/piles/slider-products.block';
import { SliderProductsProvider } from '../../product/piles/slider/slider-products.provider';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';
import { useSpecialProducts } from '../use-special-products';

export const isWholeScreen = true;

/**
 * The length of a list serves as its React key below, so no two lists may be equally long; here
 * they have 8, 3, 2 and 1.
 */
const PILES = [
  ['sale', 'new', 'black-friday', 'only-zelvora', 'view-360', 'reservation-only', 'unpublished', 'no-pictures'],
  ['black-friday', 'view-360', 'plain'],
  ['only-zelvora', 'new'],
  ['unpublished'],
];

export default function ProductPilesPage() {
  const { i18n } = useLocalesContext();
  const { value } = useSpecialProducts();
  const { topProducts, topProductsList } = useLastViewedProductsContext();
  const [trigger, setTrigger] = useState(false);

  // The rooms are drawn before the products arrive, so their fixed size holds the layout while
  // they are empty.
  return (
    <SliderProductsProvider>
      <ScrollView contentContainerStyle={styles.page}>
        <SampleButton name="Breathe" onPress={() => setTrigger(!trigger)} />
        <Sample title="Eight, three, two and one product" row style={styles.piles}>
          {PILES.map((slugs) => (
            <View key={slugs.length} style={styles.room}>
              {value && <Pile products={value.productsData} slugs={slugs} trigger={trigger} />}
            </View>
          ))}
        </Sample>
        <Sample title="Best sellers in one column">
          <View style={styles.wideRoom}>
            <SliderProducts
              products={topProducts}
              productsList={topProductsList}
              btnText={[i18n._('2UTGMS') /* Подивись */, i18n._('P8Q101') /* Хіти */]}
              displayOption={DISPLAY_OPTIONS['top-sales']}
              list="gallery"
              animationTriger={trigger}
            />
          </View>
        </Sample>
      </ScrollView>
    </SliderProductsProvider>
  );
}

function Pile({
  products,
  slugs,
  trigger,
}: {
  products: Record<string, ProductCard>;
  slugs: string[];
  trigger: boolean;
}) {
  // Ids come out in the order of the slugs. A slug without a product gives an empty array, which
  // flatMap drops, so ['only-zelvora', 'new'] without a 'new' product leaves one id. Flipping the
  // trigger does not build a new list, since neither dependency changes.
  const ids = useMemo(
    () => slugs.flatMap((slug) => Object.values(products).find(({ unique }) => unique === slug)?.id ?? []),
    [products, slugs],
  );
  return <LastViewedProducts data={products} filterList={ids} animationTriger={trigger} />;
}

/**
 * Sizes follow the card constants: a card 160 wide would get a room 240 high.
 */
const styles = StyleSheet.create({
  page: { gap: indent.default, padding: indent.medial },
  piles: { columnGap: indent.small, rowGap: indent.big, paddingTop: indent.default },
  room: { width: PRODUCT_CARD_WIDTH, height: 1.5 * PRODUCT_CARD_WIDTH, paddingHorizontal: indent.small },
  wideRoom: { width: ONE_COLUMN_CARD_WIDTH, height: DEVICE_WIDTH + 96, marginTop: indent.default },
});
