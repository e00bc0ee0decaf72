import { Text, type TextProps } from 'react-native';
import { color, font } from '../components/theme/style.constants';
import { useColorValue } from '../components/theme/theme.provider';

/** Plain text on a page of the gallery, as what a sample has heard. */
export function NoteText({ style, ...props }: TextProps) {
  const ink = useColorValue(color.dark, color.grayLighter);
  return <Text {...props} style={[{ color: ink, fontSize: font.defaultFont }, style]} />;
}
