import { StyleSheet } from 'react-native';
import { darkTone, font, indent, lightTone } from '../components/theme/style.constants';

/** Without `lineHeight`, a line is this many times as high as its font size. */
const LINE_HEIGHT = 1.17;

/** Returns the styles of a size on a card, for the light and the dark theme. */
export function createSizeStyles(height: number) {
  const { light, dark } = StyleSheet.create({
    light: {
      minWidth: height,
      height,
      // Centres the text. `lineHeight` can't do this: on the phone, it ignores `maxFontSizeMultiplier`, so with a large
      // font size, the text would be too low.
      paddingTop: (height - 2 - LINE_HEIGHT * font.smallFont) / 2,
      paddingHorizontal: indent.small,
      borderWidth: 1,
      borderRadius: indent.small,
      borderColor: lightTone.border,
      fontSize: font.smallFont,
      includeFontPadding: false,
      textAlign: 'center',
      color: lightTone.ink,
    },
    dark: { borderColor: darkTone.border, color: darkTone.ink },
  });
  return { light, dark: [light, dark] };
}
