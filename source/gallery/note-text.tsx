import { Text, type TextProps } from 'react-native';
import { font } from '../components/theme/style.constants';
import { useTone } from '../components/theme/theme.provider';

/** Plain text on a gallery page, for example an event that a sample has reported. */
export function NoteText({ style, ...props }: TextProps) {
  const { ink } = useTone();
  return <Text {...props} style={[{ color: ink, fontSize: font.defaultFont }, style]} />;
}
