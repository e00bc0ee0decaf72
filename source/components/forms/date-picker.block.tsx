import { useEffect, useEffectEvent } from 'react';
import { parseDate, transformDateToString } from '../../core/dates/date.helpers';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { openDatePicker } from '../../platform/dialogs/date-picker';

type DatePickerBlockProps = {
  /** "dd.mm.yyyy". If empty, the picker starts at today's date. */
  date: string;
  onDateChange: (date: string) => void;
  showDatePicker: boolean;
  setShowDatePicker: (isShown: boolean) => void;
};

const EARLIEST_DATE = new Date(1900, 0, 1);

/** The phone's date picker, from 1900 to today. */
export function DatePickerBlock({ date, onDateChange, showDatePicker, setShowDatePicker }: DatePickerBlockProps) {
  const { i18n } = useLocalesContext();

  const open = useEffectEvent(() => {
    const today = new Date();
    return openDatePicker({
      value: parseDate(date) ?? today,
      minimumDate: EARLIEST_DATE,
      maximumDate: today,
      locale: i18n.locale,
      cancelText: i18n._('Fbq3oD'), // Скасувати
      confirmText: i18n._('DBuMFS'), // Готово
      onConfirm: (chosen) => {
        onDateChange(transformDateToString(chosen));
        setShowDatePicker(false);
      },
      onCancel: () => setShowDatePicker(false),
    });
  });
  useEffect(() => (showDatePicker ? open() : undefined), [showDatePicker]);

  return null;
}
