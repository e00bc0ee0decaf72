/*
 * Shows the shop's goods in the product list block and lets header buttons change what the list is
 * given: the number of goods, the filter, the prompts, the header's height. The buttons set local
 * state, which reaches the list through useAllGoods or directly as props. A first load that fails
 * or is still running takes the place of the whole screen, and the short list replaces the full
 * one together with its header.
 */
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLastViewedProductsContext } from '../../catalog-data/last-viewed/last-viewed.provider';
import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { LoaderDots } from '../../components/loading/loader-dots';
import { useRefreshControl } from '../../components/scrolling/use-refresh-control';
import { indent } from '../../components/theme/style.constants';
import { useBoolean } from '../../components/use-boolean';
import { useLoad } from '../../core/stores/use-load';
import { DISPLAY_OPTIONS } from '../../product/cards/display-options.constants';
import { ProductsListBlock } from '../../product/lists/products-list.block';
import { SliderProductsProvider } from '../../product/piles/slider/slider-products.provider';
import { DEFAULT_FILTER_PARAMS, type FilterParams } from '../../routing/filter-params.model';
import { SampleButton } from '../sample-button';
import { useAllGoods } from '../use-all-goods';

export const isWholeScreen = true;

const CATEGORY = { sectionId: 65, gender: 'female' } as const;
/**
 * Kept outside the component so that a second press sets the same object again and the memoised
 * route params stay as they are.
 */
const FOR_WOMEN: FilterParams = { ...DEFAULT_FILTER_PARAMS, genders: ['female'] };

/** All the shop's goods. The buttons in the header play what a screen may do to its list. */
export default function ProductListPage() {
  // Undefined stands for all goods, while 0 is a count of its own.
  const [most, setMost] = useState<number>();
  const [filterParams, setFilterParams] = useState<FilterParams>(DEFAULT_FILTER_PARAMS);
  const [hasPrompts, prompts] = useBoolean();
  const [isShort, short] = useBoolean();
  const [isTall, tall] = useBoolean();
  // The four named values are used apart from the list props; the rest is spread into the list.
  const { isMore, error, loadMore, reload, ...goods } = useAllGoods(most);
  const { refreshControl } = useRefreshControl(reload);
  const getLastViewedProducts = useLastViewedProductsContext((store) => store.getLastViewedProducts);
  const { value: lastViewed } = useLoad(() => getLastViewedProducts(), [getLastViewedProducts]);
  // Without the memo, each render, such as after pressing Grow, would hand the list a new object.
  const routeParams = useMemo(() => ({ filterParams }), [filterParams]);

  // The error is checked before the loader, since a failed first load has no count either and
  // would otherwise show the dots. Once there is a count, an error leaves the list on the screen.
  if (error && goods.productsCount === undefined) return <LoadFailedBlock error={error} onRetry={reload} />;
  if (goods.productsCount === undefined) return <LoaderDots style={styles.dots} />;
  // This branch draws no header, so the short list stays until the page is unmounted.
  if (isShort) {
    return (
      <ScrollView>
        <ProductsListBlock {...goods} virtualization="easy" displayOption={DISPLAY_OPTIONS.product} list="gallery" />
      </ScrollView>
    );
  }

  const header = (
    <View testID="list-header" style={[styles.header, isTall && styles.tall]}>
      {[0, 8, 9, 30].map((count) => (
        <SampleButton key={count} name={`Only ${count}`} onPress={() => setMost(count)} />
      ))}
      <SampleButton name="All goods" onPress={() => setMost(undefined)} />
      <SampleButton name="Prompts" onPress={prompts.toggle} />
      <SampleButton name="Women's hits" onPress={() => setFilterParams(FOR_WOMEN)} />
      <SampleButton name="All hits" onPress={() => setFilterParams(DEFAULT_FILTER_PARAMS)} />
      <SampleButton name="Grow" onPress={tall.toggle} />
      <SampleButton name="Short list" onPress={short.on} />
    </View>
  );

  // The last viewed products are spread after the goods, so they win where both have a field of
  // the same name. Until they are loaded, spreading undefined adds nothing.
  return (
    <SliderProductsProvider>
      <ProductsListBlock
        {...goods}
        {...lastViewed}
        displayOption={DISPLAY_OPTIONS.catalog}
        list="gallery"
        headerBlock={header}
        footerBlock={
          isMore && (
            <View testID="more-goods">
              <LoaderDots style={styles.dots} />
            </View>
          )
        }
        loadingMoreProducts={loadMore}
        refreshControl={refreshControl}
        filterParams={filterParams}
        routeParams={routeParams}
        targetScreen="productList"
        subscribeData={hasPrompts ? { ...CATEGORY, isMore } : undefined}
      />
    </SliderProductsProvider>
  );
}

/**
 * paddingBottom takes precedence over padding, so the tall style changes the bottom edge alone.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', flexWrap: 'wrap', gap: indent.small, padding: indent.medial },
  tall: { paddingBottom: 108 },
  dots: { alignSelf: 'center', padding: indent.default },
});
