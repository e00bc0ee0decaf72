import { color, font, indent } from '../../../components/theme/style.constants';
import { createStyle } from '../../../components/theme/theme.provider';

/** The minimum height of a row or strip. */
export const BLOCK_HEIGHT = 56;

export const useQuickNavStyles = createStyle(({ colorValue, tone }) => ({
  line: {
    minHeight: BLOCK_HEIGHT,
    borderBottomWidth: 1,
    borderBottomColor: colorValue(color.buttonBorder, color.greyBorder),
    backgroundColor: tone.surface,
  },
  label: { flexDirection: 'row', alignItems: 'center', gap: indent.doubleMiddle, paddingHorizontal: indent.default },
  title: { fontSize: font.defaultFont, fontWeight: '700', color: tone.ink },
  pressed: { opacity: 0.7 },
}));
