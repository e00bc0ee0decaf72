export const useSelectCity = () => ({
  /** `initialValue` is the chosen city's KOATUU code, empty for none; `onSelect` gets that of the next. */
  navigateToSelectCity: (_initialValue: string, _onSelect: (code: string) => void) => undefined as void,
  selectCityEvent: (_code: string) => undefined as void,
  removeListeners: () => undefined as void,
});
