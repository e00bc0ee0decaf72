import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import type { OpenDatePicker } from './date-picker.types';

export const openDatePicker: OpenDatePicker = (options) => {
  const { value, minimumDate, maximumDate, confirmText, cancelText, onConfirm, onCancel } = options;
  DateTimePickerAndroid.open({
    value,
    minimumDate,
    maximumDate,
    mode: 'date',
    positiveButton: { label: confirmText },
    negativeButton: { label: cancelText },
    onValueChange: (_event, date) => onConfirm(date),
    onDismiss: onCancel,
  });
  return () => void DateTimePickerAndroid.dismiss('date');
};
