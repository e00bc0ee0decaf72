import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ProductFull } from '../../catalog-data/products/product.schema';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { ProductDescription } from './product-description';
import { useSeasons } from './use-seasons';

type ProductInfoProps = { product: ProductFull | null };

export function ProductInfoBlockMemo({ product }: ProductInfoProps) {
  const { i18n } = useLocalesContext();
  const { composeSeasonValue } = useSeasons();
  if (!product) return null;

  return (
    <View testID="product-info" style={styles.block}>
      <BasicCharacteristicsItem title={i18n._('K8ApDt') /* Сезон */}>
        {product.seasonId !== 0 && composeSeasonValue(product)}
      </BasicCharacteristicsItem>
      <BasicCharacteristicsItem title={i18n._('tJs117') /* Склад */}>{product.apexMaterials}</BasicCharacteristicsItem>
      <BasicCharacteristicsItem title={`${i18n._('AtjXa3')}:` /* Артикул */} willRow>
        {product.articul}
      </BasicCharacteristicsItem>
      <ProductDescription description={product.description} />
    </View>
  );
}

/** The most important characteristics of the product, and its description. */
export const ProductInfoBlock = memo(ProductInfoBlockMemo);

/** A characteristic with its title. Renders nothing if there is no value. */
function BasicCharacteristicsItem({
  title,
  willRow = false,
  children,
}: {
  title: string;
  willRow?: boolean;
  children: ReactNode;
}) {
  const { paleInk: titleInk, ink } = useTone();
  return (
    Boolean(children) && (
      <View style={willRow && styles.row}>
        <Text style={[styles.title, { color: titleInk }]}>{title}</Text>
        <Text style={[styles.value, { color: ink }]}>{children}</Text>
      </View>
    )
  );
}

const styles = StyleSheet.create({
  block: { gap: indent.doubleMiddle, paddingHorizontal: indent.doubleMiddle, paddingVertical: indent.medial },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: indent.middle },
  title: { fontSize: font.preDefaultFont, lineHeight: lineHeight.preDefault },
  value: { flexShrink: 1, fontSize: font.defaultFont, lineHeight: lineHeight.default },
});
