import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { Brand as BrandRecord } from '../../catalog-data/brands/brand.schema';
import { getImageMobile } from '../../components/pictures/image-address';
import { Picture } from '../../components/pictures/picture';
import {
  BRAND_CARD_HEIGHT,
  BRAND_CARD_WIDTH,
  DEFAULT_BRAND_HEIGHT,
  DEFAULT_BRAND_WIDTH,
  DEFAULT_BRAND_WIDTH_SMALL,
} from '../../components/theme/brand-card.constants';
import { indent, SMALL_DEVICE } from '../../components/theme/style.constants';
import { useThemeContext } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { Gender } from '../catalog.routes';
import { getBrandList } from '../menu/catalog-links.model';

const LOGO_WIDTH = BRAND_CARD_WIDTH - indent.large;
const LOGO_HEIGHT = BRAND_CARD_HEIGHT - indent.large;

const composeMediaSource = (imageOriginal: string, src: string) =>
  imageOriginal ? getImageMobile(imageOriginal, LOGO_WIDTH, LOGO_HEIGHT) : src;

type BrandProps = { brand: BrandRecord; index: number; gender?: Gender };

/** A cell of the grid of brands. */
export const Brand = memo(function Brand({ brand, index, gender }: BrandProps) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const isDark = useThemeContext((theme) => theme.isDark);
  const { src, width, height } = brand.image;
  const aspectRatio =
    (SMALL_DEVICE ? DEFAULT_BRAND_WIDTH_SMALL : width || DEFAULT_BRAND_WIDTH) / (height || DEFAULT_BRAND_HEIGHT);

  return (
    <Pressable
      role="button"
      aria-label={brand.name}
      testID="brand"
      onPress={() => navigate('productList', getBrandList(brand, gender, i18n))}
      style={[styles.cell, columns[index % columns.length]]}
    >
      <Picture
        uri={composeMediaSource(brand.imageOriginal, src)}
        width={LOGO_WIDTH}
        height={Math.min(LOGO_WIDTH / aspectRatio, LOGO_HEIGHT)}
        willGrayscaled={isDark}
      />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  cell: { alignItems: 'center', justifyContent: 'center', width: BRAND_CARD_WIDTH, height: BRAND_CARD_HEIGHT },
  first: { marginRight: indent.medial },
  middle: { marginHorizontal: indent.small },
  last: { marginLeft: indent.medial },
});
const columns = [styles.first, styles.middle, styles.last];
