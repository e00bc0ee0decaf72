type DatePickerOptions = {
  /** All dates are days of the phone's own time zone. */
  value: Date;
  minimumDate: Date;
  maximumDate: Date;
  /** Of months and weekdays, where the picker can be told: Android's own follows the phone. */
  locale: string;
  confirmText: string;
  cancelText: string;
  onConfirm: (date: Date) => void;
  onCancel: () => void;
};

/** Gives the function that takes the picker away, which tells nobody. */
export type OpenDatePicker = (options: DatePickerOptions) => () => void;
