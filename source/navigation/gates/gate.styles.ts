import { font, indent, lineHeight } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

/** The shared styles of all gates, such as the error screen. */
export const useGateStyles = createStyle(({ insets, tone }) => ({
  screen: {
    flex: 1,
    paddingTop: insets.top + indent.default,
    paddingBottom: insets.bottom + indent.default,
    paddingHorizontal: indent.default,
    backgroundColor: tone.surface,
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
    color: tone.ink,
  },
  text: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    textAlign: 'center',
    color: tone.ink,
  },
  link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: indent.medial, minHeight: 48 },
}));
