import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import type { OpenDatePicker } from './date-picker.types';

export const openDatePicker: OpenDatePicker = ({ confirmText, cancelText, onConfirm, onCancel, ...days }) => {
  DateTimePickerAndroid.open({
    ...days,
    mode: 'date',
    positiveButton: { label: confirmText },
    negativeButton: { label: cancelText },
    onValueChange: (_event, date) => onConfirm(date),
    onDismiss: onCancel,
  });
  return () => void DateTimePickerAndroid.dismiss('date');
};
