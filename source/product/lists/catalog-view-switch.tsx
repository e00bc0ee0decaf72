import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { LoaderDots } from '../../components/loading/loader-dots';
import { color, dimWhenPressed, font, indent } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { CatalogView } from '../../core/settings/settings.provider';

type CatalogViewSwitchProps = {
  selectedCatalogView: CatalogView;
  checkAndSetSelectedCatalogView: (view: CatalogView) => void;
  /** Absent while the number of products is still loading. */
  productsCount?: number | null;
};

export const CatalogViewSwitch = memo(function CatalogViewSwitch({
  selectedCatalogView,
  checkAndSetSelectedCatalogView,
  productsCount,
}: CatalogViewSwitchProps) {
  const { i18n } = useLocalesContext();
  const muted = useTone().paleInk;
  const isCounted = typeof productsCount === 'number';

  const renderButton = (view: CatalogView, icon: 'oneColumn' | 'twoColumns', testID: string, name: string) => (
    <Pressable
      testID={testID}
      role="radio"
      aria-label={name}
      aria-checked={view === selectedCatalogView}
      onPress={() => checkAndSetSelectedCatalogView(view)}
      style={(state) => [styles.button, dimWhenPressed(state)]}
    >
      <Icon name={icon} width={ICON_SIZE} fill={view === selectedCatalogView ? muted : undefined} />
    </Pressable>
  );

  return (
    <View style={styles.row}>
      {!isCounted && <LoaderDots style={styles.dots} dotStyle={styles.dot} />}
      <Text testID="products-count" style={[styles.count, { color: muted }]}>
        {
          isCounted
            ? `${productsCount} ${i18n._('0zwb/0', { productsCount }) /* товар, товари, товарів */}`
            : i18n._('uxBywJ') /* товарів */
        }
      </Text>
      {renderButton(CatalogView.OneColumn, 'oneColumn', 'one-column-button', i18n._('Col1Vw') /* Одна колонка */)}
      <View style={styles.separator} />
      {renderButton(CatalogView.TwoColumn, 'twoColumns', 'two-columns-button', i18n._('Col2Vw') /* Дві колонки */)}
    </View>
  );
});

const ICON_SIZE = 18;
const LINE_HEIGHT = ICON_SIZE + 2 * indent.small;

const styles = StyleSheet.create({
  // The space around the icons is part of their buttons, because an icon alone is too small to tap.
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingLeft: indent.medial },
  button: { paddingTop: indent.small, paddingBottom: indent.small + indent.default, paddingHorizontal: 12 },
  separator: { width: 1, height: 16, marginTop: (LINE_HEIGHT - 16) / 2, backgroundColor: color.promotionModalBorder },
  count: { flex: 1, fontSize: font.defaultFont, lineHeight: LINE_HEIGHT, includeFontPadding: false },
  dots: { height: LINE_HEIGHT, marginLeft: 0 },
  dot: { width: 6, height: 6, marginRight: indent.middle, borderRadius: 3 },
});
