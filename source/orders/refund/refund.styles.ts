import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

/** What the form and its result have in common. */
export const useRefundStyles = createStyle(({ tone }) => ({
  heading: { paddingTop: indent.extraLarge, paddingBottom: indent.doubleMiddle, paddingHorizontal: indent.default },
  /** Across the whole width. */
  panel: { backgroundColor: tone.block },
  text: {
    fontSize: font.preDefaultFont,
    lineHeight: lineHeight.preDefault,
    color: tone.ink,
  },
  note: {
    fontSize: font.preDefaultFont,
    lineHeight: lineHeight.preDefault,
    color: tone.paleInk,
  },
}));
