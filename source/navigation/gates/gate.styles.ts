import { color, font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

/** What the screens that stand in the app's place have in common. */
export const useGateStyles = createStyle(({ colorValue, insets }) => ({
  screen: {
    flex: 1,
    paddingTop: insets.top + indent.default,
    paddingBottom: insets.bottom + indent.default,
    paddingHorizontal: indent.default,
    backgroundColor: colorValue(color.white, color.colorBlockWhite),
  },
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: indent.extraLarge,
    paddingHorizontal: indent.default,
  },
  heading: {
    fontSize: font.font20,
    lineHeight: font.font20 + indent.medial,
    fontWeight: '700',
    textAlign: 'center',
    color: colorValue(color.dark, color.grayLighter),
  },
  text: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    textAlign: 'center',
    color: colorValue(color.dark, color.colorBlockGrayLight),
  },
  link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: indent.medial, minHeight: 48 },
}));
