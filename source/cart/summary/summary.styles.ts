import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

/** The styles that the rows of the summary share. */
export const useSummaryStyles = createStyle(({ tone }) => ({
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
    color: tone.ink,
  },
  text: {
    flexShrink: 1,
    fontWeight: '400',
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    color: tone.ink,
  },
  note: {
    flexShrink: 1,
    fontWeight: '400',
    fontSize: font.preDefaultFont,
    lineHeight: lineHeight.preDefault,
    color: tone.paleInk,
  },
  amount: { flexShrink: 0 },
}));
