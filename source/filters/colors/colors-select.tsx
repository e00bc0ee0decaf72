import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useProductContext } from '../../catalog-data/products/product.provider';
import { capitalizeFirstLetter } from '../../components/text/text.helpers';
import { color, convertHexToRgba, indent } from '../../components/theme/style.constants';
import { useColorValue } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import bronze from '../assets/color-gradients/bronze.png';
import gold from '../assets/color-gradients/gold.png';
import multiple from '../assets/color-gradients/multiple.png';
import silver from '../assets/color-gradients/silver.png';
import { DropdownItem } from '../sections/dropdown-item';
import { OptionsSection, type OptionRowProps, type SectionProps } from '../sections/options-section';
import { getOptions, type Counts } from '../sections/sections.model';
import { Color } from './color.model';

type ColorsSelectBlockProps = SectionProps & {
  filteredColors: string[];
  selectedFiltersColors?: string[];
  productsColorsLimit: Counts;
};

export function ColorsSelectBlock({
  filteredColors,
  selectedFiltersColors: chosen = [],
  productsColorsLimit,
  ...section
}: ColorsSelectBlockProps) {
  const { i18n } = useLocalesContext();
  const names = useProductContext((store) => store.productsColors);
  const options = getOptions(filteredColors, (slug) => capitalizeFirstLetter(names?.[slug] ?? ''), productsColorsLimit);

  return (
    <OptionsSection
      {...section}
      title={i18n._('9Y3GxU') /* Колір */}
      kind="colors"
      options={options}
      chosen={chosen}
      isHidden={options.length === 0}
      Row={ColorItem}
    />
  );
}

const ColorItem = memo(function ColorItem({ kind, value, name, count, isChosen, handleFilterValue }: OptionRowProps) {
  return (
    <DropdownItem
      value={name}
      valueLimit={isChosen ? undefined : count}
      isSelectedItem={isChosen}
      onPress={() => handleFilterValue([{ name: kind, value, checked: !isChosen }])}
    >
      <ColorLabel slug={String(value)} />
    </DropdownItem>
  );
});

const PICTURES = { gold, silver, bronze, multiple };
const gradients = Color.colorsGradients();
const fills = Color.colorsStyle();

function ColorLabel({ slug }: { slug: string }) {
  const borderColor = convertHexToRgba(useColorValue(color.black, color.white), 0.1);
  const [gradient, fill] = [gradients[slug], fills[slug]];
  if (!gradient && !fill) return null;

  return (
    <View testID="swatch" style={[styles.swatch, !gradient && { backgroundColor: fill }]}>
      {gradient && <Image source={PICTURES[gradient]} style={styles.picture} />}
      <View style={[styles.border, { borderColor }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  swatch: { width: 18, height: 12, marginLeft: indent.medial, borderRadius: indent.small, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  border: { position: 'absolute', inset: 0, borderWidth: 1, borderRadius: indent.small },
});
