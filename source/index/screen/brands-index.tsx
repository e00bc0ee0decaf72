import { memo, useMemo, useState } from 'react';
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { useSharedValue, withSpring } from 'react-native-reanimated';
import { sortBrandsByPosition } from '../../catalog-data/brands/brand.model';
import type { Brand } from '../../catalog-data/brands/brand.schema';
import { useBrandsContext } from '../../catalog-data/brands/brands.provider';
import { useReferenceContext } from '../../catalog-data/reference/reference.provider';
import { BrandLogo } from '../../catalog/brands/brand-logo.block';
import { PAGED_SCROLLING } from '../../components/scrolling/paged-scrolling.constants';
import { DEFAULT_BRAND_HEIGHT, DEFAULT_BRAND_WIDTH } from '../../components/theme/brand-card.constants';
import { DEVICE_WIDTH } from '../../components/theme/style.constants';
import { PagedScrollView } from '../../platform/scrolling/paged-scroll-view';
import { GENDERS_ALL, SECTIONS_ALL } from '../../routing/filter-params.model';
import { BrandDots, DOT_SIZE } from './brand-dots';
import { BRANDS_PER_SLIDE, findActivePage, getBrandColumns, getRestingPlaces } from './brand-pages.model';

const BRAND_INDEX_WIDTH = DEVICE_WIDTH / BRANDS_PER_SLIDE;
const CELL_HEIGHT = 67;
const LOGO_BOX = { width: BRAND_INDEX_WIDTH, height: 33 };
/** Pages that are drawn beyond the one in view. */
const PAGES_AHEAD = 1;

/**
 * All brands in two rows, which are scrolled page by page. The chain has hundreds of brands, so a page is drawn only
 * when it is about to come into view.
 */
export const BrandsIndex = memo(function BrandsIndex() {
  const brands = useBrandsContext((store) => store.brands);
  const brandsList = useBrandsContext((store) => store.brandsList);
  const isAwaited = useReferenceContext(({ states: { getBrands } }) => !getBrands.isLoaded && !getBrands.error);
  const columns = useMemo(() => getBrandColumns(sortBrandsByPosition(brands, brandsList)), [brands, brandsList]);
  const places = useMemo(() => getRestingPlaces(columns.length), [columns]);
  const offsets = useMemo(() => places.map((place) => place * BRAND_INDEX_WIDTH), [places]);
  const activePage = useSharedValue(0);
  const [drawnPages, setDrawnPages] = useState(1 + PAGES_AHEAD);
  const drawnColumns = columns.slice(0, drawnPages * BRANDS_PER_SLIDE);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    activePage.set(withSpring(findActivePage(offsets, x), { damping: 100 }));
    const reached = Math.ceil(x / DEVICE_WIDTH) + 1 + PAGES_AHEAD;
    if (reached > drawnPages) setDrawnPages(reached);
  };

  return (
    <View testID="brands" style={isAwaited && styles.room}>
      <PagedScrollView {...PAGED_SCROLLING} snapToOffsets={offsets} onScroll={follow}>
        {drawnColumns.map((ids) => (
          <View key={ids[0]}>
            {ids.map((id) => (
              <BrandRow key={id} brand={brands[id]!} />
            ))}
          </View>
        ))}
        <View style={{ width: (columns.length - drawnColumns.length) * BRAND_INDEX_WIDTH }} />
      </PagedScrollView>
      <BrandDots count={places.length} activePage={activePage} />
    </View>
  );
});

const BrandRow = memo(function BrandRow({ brand }: { brand: Brand }) {
  const { name, unique, image } = brand;
  return (
    <BrandLogo
      brand={brand}
      size={LOGO_BOX}
      askedSize={{ width: image.width || DEFAULT_BRAND_WIDTH, height: image.height || DEFAULT_BRAND_HEIGHT }}
      list={{
        filterParams: { genders: GENDERS_ALL, sections: SECTIONS_ALL, brands: [unique] },
        headerTitle: name,
        prevScreen: 'indexTab',
      }}
      style={styles.cell}
    />
  );
});

const styles = StyleSheet.create({
  cell: { justifyContent: 'center', width: BRAND_INDEX_WIDTH, height: CELL_HEIGHT },
  // Reserves the height, so that nothing below moves when the brands have loaded.
  room: { height: 2 * CELL_HEIGHT + DOT_SIZE },
});
