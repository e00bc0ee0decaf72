import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { Brand as BrandRecord } from '../../catalog-data/brands/brand.schema';
import {
  BRAND_CARD_HEIGHT,
  BRAND_CARD_WIDTH,
  DEFAULT_BRAND_HEIGHT,
  DEFAULT_BRAND_WIDTH,
  DEFAULT_BRAND_WIDTH_SMALL,
} from '../../components/theme/brand-card.constants';
import { indent, SMALL_DEVICE } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { Gender } from '../catalog.routes';
import { getBrandList } from '../menu/catalog-links.model';
import { BrandLogo } from './brand-logo.block';

const LOGO_BOX = { width: BRAND_CARD_WIDTH - indent.large, height: BRAND_CARD_HEIGHT - indent.large };

type BrandProps = { brand: BrandRecord; index: number; gender?: Gender };

/** A cell of the grid of brands. */
export const Brand = memo(function Brand({ brand, index, gender }: BrandProps) {
  const { i18n } = useLocalesContext();
  const { width, height } = brand.image;
  const aspectRatio =
    (SMALL_DEVICE ? DEFAULT_BRAND_WIDTH_SMALL : width || DEFAULT_BRAND_WIDTH) / (height || DEFAULT_BRAND_HEIGHT);

  return (
    <BrandLogo
      brand={brand}
      size={{ width: LOGO_BOX.width, height: Math.min(LOGO_BOX.width / aspectRatio, LOGO_BOX.height) }}
      askedSize={LOGO_BOX}
      list={getBrandList(brand, gender, i18n)}
      style={[styles.cell, columns[index % columns.length]]}
    />
  );
});

const styles = StyleSheet.create({
  cell: { alignItems: 'center', justifyContent: 'center', width: BRAND_CARD_WIDTH, height: BRAND_CARD_HEIGHT },
  first: { marginRight: indent.medial },
  middle: { marginHorizontal: indent.small },
  last: { marginLeft: indent.medial },
});
const columns = [styles.first, styles.middle, styles.last];
