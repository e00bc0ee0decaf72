import { color, font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

/** What the form and its result have in common. */
export const useRefundStyles = createStyle(({ colorValue }) => ({
  heading: { paddingTop: indent.extraLarge, paddingBottom: indent.doubleMiddle, paddingHorizontal: indent.default },
  /** Across the whole width. */
  panel: { backgroundColor: colorValue(color.white, color.darkInfoBlock) },
  text: {
    fontSize: font.preDefaultFont,
    lineHeight: lineHeight.preDefault,
    color: colorValue(color.dark, color.grayLighter),
  },
  note: {
    fontSize: font.preDefaultFont,
    lineHeight: lineHeight.preDefault,
    color: colorValue(color.gray, color.colorBlockGrayMiddle),
  },
}));
