import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { Brand as BrandRecord } from '../../catalog-data/brands/brand.schema';
import { useBrandsContext } from '../../catalog-data/brands/brands.provider';
import { pickRecords } from '../../catalog-data/normalize-data';
import { NeedsReference } from '../../catalog-data/reference/needs-reference.block';
import { AppScreen } from '../../components/frame/app-screen';
import { SCREEN_EDGES } from '../../components/frame/screen-edges.constants';
import { indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { ScreenProps } from '../../routing/route.types';
import { isBrandFor } from '../menu/catalog-links.model';
import { Brand } from './brand';

export function BrandsScreen({ route }: ScreenProps<'brandsScreen'>) {
  const gender = route.params?.gender;
  const { i18n } = useLocalesContext();
  const brands = useBrandsContext((store) => store.brands);
  const brandsList = useBrandsContext((store) => store.brandsList);
  const grid = useRef<FlashListRef<BrandRecord>>(null);
  const shown = useMemo(
    () => pickRecords(brands, brandsList).filter((brand) => isBrandFor(brand, gender)),
    [brands, brandsList, gender],
  );

  return (
    <AppScreen title={i18n._('yXE/ZR') /* Бренди */} edges={SCREEN_EDGES.top} flatListRef={grid}>
      <NeedsReference loads={['getBrands']}>
        <FlashList
          ref={grid}
          data={shown}
          numColumns={3}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item, index }) => <Brand brand={item} index={index} gender={gender} />}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.grid}
        />
      </NeedsReference>
    </AppScreen>
  );
}

const styles = StyleSheet.create({ grid: { padding: indent.doubleMiddle } });
