import { StyleSheet } from 'react-native';
import { darkTone, font, indent, lightTone, lineHeight, SMALL_DEVICE } from '../../components/theme/style.constants';

/** The styles of all forms that confirm a phone number or an e-mail with a code. */
export const authByPhoneStyles = StyleSheet.create({
  container: { paddingHorizontal: indent.default, paddingTop: indent.default },
  inputBackground: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: lightTone.border,
    backgroundColor: lightTone.block,
  },
  inputBackgroundDARK: { borderBottomColor: darkTone.border, backgroundColor: darkTone.block },
  phoneInputWrap: { flex: 1 },
  editBtn: { paddingVertical: indent.doubleMiddle, paddingRight: indent.default + indent.mini },
  smallText: { fontSize: SMALL_DEVICE ? font.smallFont : font.defaultFont, color: lightTone.paleInk },
  smallTextDARK: { color: darkTone.paleInk },

  resend: { paddingHorizontal: indent.default, paddingBottom: indent.medial },
  sendRepeatContainer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: indent.small,
    // Moves the waiting time closer to the link, because the link's touch area extends below its text.
    marginBottom: -indent.small,
  },
  resendSmsText: { fontSize: font.preDefaultFont, lineHeight: lineHeight.preDefault, color: lightTone.ink },
  resendSmsTextDARK: { color: darkTone.ink },
  resendSmsLink: { paddingVertical: indent.medial },
  resendSmsLinkText: { textDecorationLine: 'underline' },
  timeText: {
    fontSize: font.preDefaultFont,
    lineHeight: lineHeight.preDefault,
    textAlign: 'center',
    color: lightTone.paleInk,
  },
  timeTextDARK: { color: darkTone.paleInk },
  disabled: { opacity: 0.6 },
});
