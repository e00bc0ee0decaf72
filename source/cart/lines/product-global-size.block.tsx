import { Text, type StyleProp, type TextStyle } from 'react-native';
import { font } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';

/** Whether the size is a measurement in centimetres, like "26.5" or "110-116", and not a name, like "7" or "2XL". */
export const sizeContainsOnlyDigits = (size: string) => /\d[\d.,]/.test(size);

type ProductGlobalSizeProps = { internationalSize: string; style?: StyleProp<TextStyle> };

export function ProductGlobalSize({ internationalSize, style }: ProductGlobalSizeProps) {
  const { i18n } = useLocalesContext();
  const { paleInk } = useTone();
  const unit = sizeContainsOnlyDigits(internationalSize) ? ` ${i18n._('9uWBS2') /* см */}` : '';
  return <Text style={[{ fontSize: font.middleFont, color: paleInk }, style]}>{internationalSize + unit}</Text>;
}
