import { Pressable, Text, View } from 'react-native';
import { font, indent, lineHeight, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { AnimatedCheckbox } from './animated-checkbox';
import { ChoiceFrame, FRAME_PADDING } from './choice-frame';

type PromocodeButtonProps = {
  label: string;
  description?: string;
  isActive?: boolean;
  /** The discount, in hryvnias. */
  price?: number;
  /** Shows under the row while it is active. */
  error?: string;
  /** Without this handler, the row only describes an offer and can't be chosen. */
  onPress?: () => void;
};

export function PromocodeButton({ label, description, isActive = false, price, error, onPress }: PromocodeButtonProps) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  const amount = `- ${price} ${i18n._('+pVCYF') /* грн */}`;

  return (
    <ChoiceFrame isActive={isActive} error={error}>
      <Pressable
        role={onPress && 'radio'}
        aria-checked={onPress && isActive}
        disabled={!onPress}
        onPress={onPress}
        style={(state) => [styles.row, pressableStyle(state)]}
      >
        <View style={styles.texts}>
          <Text style={styles.label}>{label}</Text>
          {Boolean(description) && (
            <Text style={[styles.description, !onPress && styles.offerDescription]}>{description}</Text>
          )}
        </View>
        {Boolean(price) && (
          <Text style={styles.label}>{onPress ? amount : `${i18n._('jjXSjL') /* до */} ${amount}`}</Text>
        )}
        {onPress && <AnimatedCheckbox isChecked={isActive} />}
      </Pressable>
    </ChoiceFrame>
  );
}

const useStyles = createStyle(({ tone }) => ({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.doubleMiddle,
    paddingVertical: indent.medial,
    paddingHorizontal: FRAME_PADDING,
  },
  texts: { flex: 1, gap: indent.mini },
  label: {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    fontWeight: '500',
    color: tone.ink,
  },
  description: {
    fontSize: font.middleFont,
    lineHeight: lineHeight.preDefault,
    color: tone.paleInk,
  },
  offerDescription: { color: tone.ink },
}));
