import { StyleSheet } from 'react-native';
import { color, font, indent, lineHeight, SMALL_DEVICE } from '../../components/theme/style.constants';

/** The look of every form that proves a phone number or an e-mail by a code. */
export const authByPhoneStyles = StyleSheet.create({
  container: { paddingHorizontal: indent.default, paddingTop: indent.default },
  inputBackground: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: color.buttonBorder,
    backgroundColor: color.white,
  },
  inputBackgroundDARK: { borderBottomColor: color.grayMedial, backgroundColor: color.darkInfoBlock },
  phoneInputWrap: { flex: 1 },
  editBtn: { paddingVertical: indent.doubleMiddle, paddingRight: indent.default + indent.mini },
  smallText: { fontSize: SMALL_DEVICE ? font.smallFont : font.defaultFont, color: color.gray },
  smallTextDARK: { color: color.colorBlockGrayMiddle },

  resend: { paddingHorizontal: indent.default, paddingBottom: indent.medial },
  sendRepeatContainer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: indent.small,
    // The wait stands close to the link, whose touch area reaches below it.
    marginBottom: -indent.small,
  },
  resendSmsText: { fontSize: font.preDefaultFont, lineHeight: lineHeight.preDefault, color: color.dark },
  resendSmsTextDARK: { color: color.grayLighter },
  resendSmsLink: { paddingVertical: indent.medial },
  resendSmsLinkText: { textDecorationLine: 'underline' },
  timeText: {
    fontSize: font.preDefaultFont,
    lineHeight: lineHeight.preDefault,
    textAlign: 'center',
    color: color.gray,
  },
  timeTextDARK: { color: color.colorBlockGrayMiddle },
  disabled: { opacity: 0.6 },
});
