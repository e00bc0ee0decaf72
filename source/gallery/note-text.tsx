import { Text, type TextProps } from 'react-native';
import { font } from '../components/theme/style.constants';
import { useTone } from '../components/theme/theme.provider';

/** Plain text on a page of the gallery, as what a sample has heard. */
export function NoteText({ style, ...props }: TextProps) {
  const { ink } = useTone();
  return <Text {...props} style={[{ color: ink, fontSize: font.defaultFont }, style]} />;
}
