import { memo, useRef } from 'react';
import { Pressable, Text, View, type ScrollViewInstance } from 'react-native';
import type { FilterSelection } from '../../catalog-data/filter/filter-selection.model';
import { useFilterDictionaries } from '../../catalog-data/filter/use-filter-dictionaries';
import type { Section } from '../../catalog-data/sections/section.schema';
import { FadedRow } from '../../components/scrolling/faded-row';
import { scrollToTop } from '../../components/scrolling/scroll-to-top';
import { DARK_GRADIENT, font, indent, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { ROW_HEIGHT, ROW_INSET } from '../filters.constants';
import type { HandleFilterValue } from '../selection/selection.model';
import { getChips } from './chips.model';
import { CHIP_HEIGHT, LabelItem, Price } from './label-item';

type SelectedFiltersLabelsProps = {
  selectedFilters: FilterSelection;
  selectedSection?: Section;
  handleFilterValue: HandleFilterValue;
  handleClearAll: () => void;
};

/** The chosen filters as chips. A tap on a chip removes its filter. */
export const SelectedFiltersLabels = memo(function SelectedFiltersLabels({
  selectedFilters,
  selectedSection,
  handleFilterValue,
  handleClearAll,
}: SelectedFiltersLabelsProps) {
  const { i18n, language } = useLocalesContext();
  const styles = useStyles();
  const row = useRef<ScrollViewInstance>(null);
  const chips = getChips(selectedFilters, { ...useFilterDictionaries(), selectedSection, i18n, language });
  const bounds = [
    { name: 'price_from', word: i18n._('vOPlry') }, // від
    { name: 'price_to', word: i18n._('jjXSjL') }, // до
  ] as const;

  return (
    <View style={styles.box}>
      <View style={styles.top}>
        <Text style={styles.title}>{i18n._('7WgCka') /* Ви обрали */}</Text>
        <Pressable role="button" onPress={handleClearAll} style={(state) => [styles.clear, pressableStyle(state)]}>
          <Text style={styles.clearText}>{i18n._('yPhl7F') /* Очистити */}</Text>
        </Pressable>
      </View>
      <FadedRow
        ref={row}
        darkColorPreset={DARK_GRADIENT}
        onContentSizeChange={() => scrollToTop(row)}
        contentStyle={styles.chips}
      >
        {chips.map(({ name, value, text }) => (
          <LabelItem
            key={`${name} ${value}`}
            value={text}
            onPress={() => handleFilterValue([{ name, value, checked: false }])}
          />
        ))}
        {bounds.map(({ name, word }) => {
          const bound = selectedFilters[name];
          if (bound === undefined) return null;
          return (
            <LabelItem
              key={name}
              value={[`${word} `, <Price key="price" value={bound} />]}
              onPress={() => handleFilterValue([{ name }])}
            />
          );
        })}
      </FadedRow>
      <View style={styles.rule} />
    </View>
  );
});

const useStyles = createStyle(({ tone }) => ({
  box: { paddingBottom: indent.default },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: ROW_INSET },
  title: { fontSize: font.bigFont, fontWeight: '700', color: tone.ink },
  clear: { justifyContent: 'center', height: ROW_HEIGHT, paddingHorizontal: ROW_INSET },
  clearText: { fontSize: font.defaultFont, color: tone.paleInk },
  chips: { gap: indent.medial, height: CHIP_HEIGHT, paddingHorizontal: ROW_INSET },
  rule: { height: 1, marginTop: indent.default, backgroundColor: tone.rule },
}));
