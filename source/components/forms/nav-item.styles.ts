import { StyleSheet } from 'react-native';
import { color, darkTone, font, HEIGHT_TOUCH_FORM_ELEMENT, indent, lightTone } from '../theme/style.constants';

/** Styles for rows that open something when they are tapped. */
export const navItemStyles = StyleSheet.create({
  navItem: {
    flexDirection: 'row',
    alignItems: 'center',
    height: HEIGHT_TOUCH_FORM_ELEMENT,
    padding: indent.doubleMiddle,
    borderBottomWidth: 1,
    borderColor: color.grayBorder,
    backgroundColor: lightTone.block,
    overflow: 'hidden',
  },
  navItemDARK: { backgroundColor: darkTone.block, borderColor: color.colorBlockGrayMiddle },
  navItemTextWrap: { flex: 1, justifyContent: 'center' },
  navItemTitle: { fontSize: 12, color: lightTone.paleInk },
  navItemTitleDARK: { color: darkTone.paleInk },
  // A title without a second line.
  navItemTitleSingle: { fontSize: font.defaultFont },
  navItemTitleDarkSingle: { color: color.colorBlockGrayLight },
  navItemText: { paddingRight: indent.middle, fontSize: font.defaultFont, color: lightTone.ink },
  navItemTextDARK: { color: darkTone.ink },
  navItemChildren: { flexShrink: 0, marginRight: indent.doubleMiddle },
  icon: { flexShrink: 0 },
  loader: { position: 'absolute', right: indent.default },
  touchBlock: {
    alignItems: 'flex-start',
    justifyContent: 'center',
    height: HEIGHT_TOUCH_FORM_ELEMENT,
    paddingHorizontal: indent.doubleMiddle,
    borderBottomWidth: 1,
    borderColor: color.grayBorder,
    backgroundColor: lightTone.block,
    overflow: 'hidden',
  },
  touchBlockDARK: { backgroundColor: darkTone.block, borderColor: color.colorBlockGrayMiddle },
});
