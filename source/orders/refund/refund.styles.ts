import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

/** The styles that the refund form and the screen after it share. */
export const useRefundStyles = createStyle(({ tone }) => ({
  heading: { paddingTop: indent.extraLarge, paddingBottom: indent.doubleMiddle, paddingHorizontal: indent.default },
  /** For blocks as wide as the screen. */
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
