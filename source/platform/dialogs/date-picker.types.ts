type DatePickerOptions = {
  /** All dates are days of the phone's own time zone. */
  value: Date;
  minimumDate: Date;
  maximumDate: Date;
  /** For the names of months and weekdays. Android's own picker ignores this and uses the phone's language. */
  locale: string;
  confirmText: string;
  cancelText: string;
  onConfirm: (date: Date) => void;
  onCancel: () => void;
};

/** Returns the function that closes the picker. On Android, closing an open picker also calls `onCancel`. */
export type OpenDatePicker = (options: DatePickerOptions) => () => void;
