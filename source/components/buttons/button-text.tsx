import { createContext, use } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';
import { color, font } from '../theme/style.constants';

/** The text colour that is readable on the surrounding button. */
export const ButtonInk = createContext<string>(color.dark);

/** The caption of a `Button`, in the colour that is readable on that button. */
export function ButtonText({ style, ...props }: TextProps) {
  return <Text numberOfLines={1} {...props} style={[styles.text, { color: use(ButtonInk) }, style]} />;
}

const styles = StyleSheet.create({ text: { fontSize: font.defaultFont, fontWeight: '700', textAlign: 'center' } });
