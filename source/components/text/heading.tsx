import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { darkTone, font, lightTone } from '../theme/style.constants';
import { useThemeContext } from '../theme/theme.provider';

type HeadingProps = {
  children?: ReactNode;
  /**
   * Sets the font size, which `styleText` can't override. For a screen reader, level 1 is a screen's title, and all
   * others are headings of its parts.
   */
  level?: 1 | 2 | 3 | 4 | 5;
  center?: boolean;
  styleText?: StyleProp<TextStyle>;
  styleView?: StyleProp<ViewStyle>;
  textOneLine?: boolean;
};

export function Heading({ children, level, center, styleText, styleView, textOneLine }: HeadingProps) {
  const isDark = useThemeContext((theme) => theme.isDark);
  if (!children) return null;

  return (
    <View style={styleView}>
      <Text
        role="heading"
        aria-level={level === 1 ? 1 : 2}
        numberOfLines={textOneLine ? 1 : undefined}
        style={[
          headingStyles.text,
          center && headingStyles.center,
          isDark && headingStyles.textDARK,
          styleText,
          level && headingStyles[level],
        ]}
      >
        {children}
      </Text>
    </View>
  );
}

const headingStyles = StyleSheet.create({
  text: { fontWeight: 'bold', color: lightTone.ink },
  textDARK: { color: darkTone.ink },
  center: { textAlign: 'center' },
  1: { fontSize: font.largeFont },
  2: { fontSize: font.bigFont },
  3: { fontSize: font.defaultFont },
  4: { fontSize: font.smallFont },
  5: { fontSize: font.middleFont },
});
