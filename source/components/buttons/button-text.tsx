import { createContext, use } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';
import { color, font } from '../theme/style.constants';

/** The colour that can be read on the face of the button around. */
export const ButtonInk = createContext<string>(color.dark);

/** The caption of a `Button`: it takes the colour that its face asks for. */
export function ButtonText({ style, ...props }: TextProps) {
  return <Text numberOfLines={1} {...props} style={[styles.text, { color: use(ButtonInk) }, style]} />;
}

const styles = StyleSheet.create({ text: { fontSize: font.defaultFont, fontWeight: '700', textAlign: 'center' } });
