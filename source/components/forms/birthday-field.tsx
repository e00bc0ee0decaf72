import { memo } from 'react';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useBoolean } from '../use-boolean';
import { DatePickerBlock } from './date-picker.block';
import { FieldButton } from './field-button';

type BirthdayFieldProps = {
  /** "dd.mm.yyyy", or empty. */
  date: string;
  onChange: (date: string) => void;
  isDisabled: boolean;
  isBorderHidden?: boolean;
};

/** Opens the date picker. */
export const BirthdayField = memo(function BirthdayField({
  date,
  onChange,
  isDisabled,
  isBorderHidden,
}: BirthdayFieldProps) {
  const { i18n } = useLocalesContext();
  const [isPickerShown, picker] = useBoolean();

  return (
    <>
      <FieldButton
        label={i18n._('Y2qKjU') /* Дата народження */}
        value={date}
        isDisabled={isDisabled}
        isBorderHidden={isBorderHidden}
        onPress={picker.on}
      />
      <DatePickerBlock
        date={date}
        onDateChange={onChange}
        showDatePicker={isPickerShown}
        setShowDatePicker={picker.set}
      />
    </>
  );
});
