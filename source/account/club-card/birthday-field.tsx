import { Pressable, StyleSheet, View } from 'react-native';
import { DatePickerBlock } from '../../components/forms/date-picker.block';
import { TextField } from '../../components/forms/text-field';
import { Icon } from '../../components/icons/icon';
import { color, indent, pressableStyle } from '../../components/theme/style.constants';
import { useColorValue } from '../../components/theme/theme.provider';
import { useBoolean } from '../../components/use-boolean';
import { useLocalesContext } from '../../core/languages/locales.provider';

type BirthdayFieldProps = {
  /** "dd.mm.yyyy", or empty. */
  date: string;
  onChange: (date: string) => void;
  isDisabled: boolean;
};

/** Looks like the fields around it, but is a button that opens the date picker. */
export function BirthdayField({ date, onChange, isDisabled }: BirthdayFieldProps) {
  const { i18n } = useLocalesContext();
  const ink = useColorValue(color.dark, color.colorBlockGrayMiddle);
  const [isPickerShown, picker] = useBoolean();
  const label = i18n._('Y2qKjU'); // Дата народження

  return (
    <View>
      <View aria-hidden>
        <TextField label={label} value={date} editable={false} focusable={false} tabIndex={-1} isBorderHidden />
      </View>
      <Pressable
        role="button"
        aria-label={`${label} ${date}`.trim()}
        disabled={isDisabled}
        onPress={picker.on}
        style={(state) => [StyleSheet.absoluteFill, styles.button, pressableStyle(state)]}
      >
        <Icon name="arrowRightRounded" width={15} height={15} fill={ink} />
      </Pressable>
      <DatePickerBlock
        date={date}
        onDateChange={onChange}
        showDatePicker={isPickerShown}
        setShowDatePicker={picker.set}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'flex-end', justifyContent: 'center', paddingRight: indent.default + indent.mini },
});
