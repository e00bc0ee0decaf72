import { memo, useMemo } from 'react';
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  type SharedValue,
} from 'react-native-reanimated';
import { sortBrandsByPosition } from '../../catalog-data/brands/brand.model';
import type { Brand } from '../../catalog-data/brands/brand.schema';
import { useBrandsContext } from '../../catalog-data/brands/brands.provider';
import { useReferenceContext } from '../../catalog-data/reference/reference.provider';
import { BrandLogo } from '../../catalog/brands/brand-logo.block';
import { PAGED_SCROLLING } from '../../components/scrolling/paged-scrolling.constants';
import { DEFAULT_BRAND_HEIGHT, DEFAULT_BRAND_WIDTH } from '../../components/theme/brand-card.constants';
import { color, DEVICE_WIDTH, indent } from '../../components/theme/style.constants';
import { useColorValue } from '../../components/theme/theme.provider';
import { PagedScrollView } from '../../platform/scrolling/paged-scroll-view';
import { GENDERS_ALL, SECTIONS_ALL } from '../../routing/filter-params.model';
import { BRANDS_PER_SLIDE, findActivePage, getBrandColumns, getRestingPlaces } from './brand-pages.model';

const BRAND_INDEX_WIDTH = DEVICE_WIDTH / BRANDS_PER_SLIDE;
const CELL_HEIGHT = 67;
const POINT_SIZE = 6;
const LOGO_BOX = { width: BRAND_INDEX_WIDTH, height: 33 };

/** All brands in two rows that are leafed through. */
export const BrandsIndex = memo(function BrandsIndex() {
  const brands = useBrandsContext((store) => store.brands);
  const brandsList = useBrandsContext((store) => store.brandsList);
  const isAwaited = useReferenceContext(({ states: { getBrands } }) => !getBrands.isLoaded && !getBrands.error);
  const columns = useMemo(() => getBrandColumns(sortBrandsByPosition(brands, brandsList)), [brands, brandsList]);
  const places = useMemo(() => getRestingPlaces(columns.length), [columns]);
  const offsets = useMemo(() => places.map((place) => place * BRAND_INDEX_WIDTH), [places]);
  const activePoint = useSharedValue(0);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const page = findActivePage(offsets, nativeEvent.contentOffset.x);
    activePoint.set(withSpring(page, { damping: 100 }));
  };

  return (
    <View testID="brands" style={isAwaited && styles.room}>
      <PagedScrollView {...PAGED_SCROLLING} snapToOffsets={offsets} onScroll={follow}>
        {columns.map((ids) => (
          <View key={ids[0]}>
            {ids.map((id) => (
              <BrandRow key={id} brand={brands[id]!} />
            ))}
          </View>
        ))}
      </PagedScrollView>
      <View testID="brand-dots" style={styles.points}>
        {places.map((place, index) => (
          <AnimatedPoint key={place} activePoint={activePoint} index={index} />
        ))}
      </View>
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

function AnimatedPoint({ activePoint, index }: { activePoint: SharedValue<number>; index: number }) {
  const active = useColorValue(color.dark, color.grayLighter);
  const inactive = useColorValue(color.buttonBorder, color.grayMedial);
  const fill = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(activePoint.get(), [index - 1, index, index + 1], [inactive, active, inactive]),
  }));
  return <Animated.View style={[styles.point, fill]} />;
}

const styles = StyleSheet.create({
  cell: { justifyContent: 'center', width: BRAND_INDEX_WIDTH, height: CELL_HEIGHT },
  points: { flexDirection: 'row', justifyContent: 'center', gap: indent.small },
  point: { width: POINT_SIZE, height: POINT_SIZE, borderRadius: POINT_SIZE / 2 },
  // Nothing below moves when the brands come.
  room: { height: 2 * CELL_HEIGHT + POINT_SIZE },
});
