import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSizesGridContext } from '../../catalog-data/sizes/sizes-grid.provider';
import { ModalizeWrap } from '../../components/sheets/modalize-wrap';
import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { ScreenProps } from '../../routing/route.types';
import { checkLineBreakOfLastWord } from '../../product-cards/title/product-title.model';
import { SizesDescriptionBlock } from './measuring/sizes-description';
import { getSizeRow } from './size-table.model';

/** A product's sizes in other standards, from the size grid in the store, and how to take measurements. */
export function ProductSizesGridModal({ route }: ScreenProps<'productSizesGrid'>) {
  const { sizesOptions, isShoes, title, productSex, productSectionId } = route.params;
  const { i18n } = useLocalesContext();
  const insets = useSafeAreaInsets();
  const grid = useSizesGridContext((store) => store.sizesGrid);

  return (
    <ModalizeWrap
      headingTitle={checkLineBreakOfLastWord(title)}
      customContainerStyle={styles.header}
      adjustToContentHeight
      modalTopOffset={insets.top}
    >
      <View style={styles.content}>
        <View role="table">
          <Row
            isHeading
            label={isShoes ? i18n._('vjORkl') /* Устілка */ : i18n._('IbbXFC') /* Розмір */}
            standard={grid?.dimensionalGridStandartsTitle || 'INT'}
            euro="EU"
            description={i18n._('CeuT1n') /* Опис */}
          />
          {sizesOptions.map((option) => (
            <Row key={option.value} {...getSizeRow(option, grid)} />
          ))}
        </View>
        <SizesDescriptionBlock productSectionId={productSectionId} productSex={productSex} />
      </View>
    </ModalizeWrap>
  );
}

type RowProps = ReturnType<typeof getSizeRow> & { isHeading?: boolean };

function Row({ isHeading, label, standard, euro, description }: RowProps) {
  const { ink, border: borderColor } = useTone();
  const cells = [
    [label, styles.label],
    [standard, styles.standard],
    [euro, styles.euro],
    [description, styles.description],
  ] as const;

  return (
    <View role="row" style={[styles.row, { borderColor }]}>
      {cells.map(([text, column], place) => (
        <Text
          key={place}
          role={isHeading ? 'columnheader' : 'cell'}
          style={[styles.cell, column, { color: ink }, isHeading && styles.heading]}
        >
          {text}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: 'transparent' },
  content: {
    gap: indent.extraLarge,
    paddingHorizontal: indent.doubleMiddle,
    paddingBottom: indent.extraLarge,
  },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: indent.medial, borderBottomWidth: 1 },
  cell: { fontSize: font.middleFont, lineHeight: lineHeight.preDefault },
  heading: { fontSize: font.middleFont, fontWeight: '700' },
  label: { width: 72 },
  standard: { width: 63 },
  // A cell with three sizes may have to be a little wider.
  euro: { minWidth: 66, flexShrink: 0 },
  description: { flex: 1, fontSize: font.smallFont },
});
