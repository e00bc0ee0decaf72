import { color, font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

/** What the rows of the summary have in common. */
export const useSummaryStyles = createStyle(({ colorValue }) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: indent.doubleMiddle },
  /** As high as a chip, which not every row has. */
  item: { minHeight: 44 },
  /** A line that belongs to the row above it. */
  under: { paddingBottom: indent.small },
  title: {
    flexShrink: 1,
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    fontWeight: '700',
    color: colorValue(color.dark, color.grayLighter),
  },
  text: {
    flexShrink: 1,
    fontWeight: '400',
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    color: colorValue(color.dark, color.grayLighter),
  },
  note: {
    flexShrink: 1,
    fontWeight: '400',
    fontSize: font.preDefaultFont,
    lineHeight: lineHeight.preDefault,
    color: colorValue(color.gray, color.colorBlockGrayMiddle),
  },
  amount: { flexShrink: 0 },
}));
