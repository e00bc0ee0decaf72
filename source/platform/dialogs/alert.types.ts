type AlertButton = {
  text: string;
  onPress?: () => void;
  /** Whether the back key and a tap outside the alert do the same as this button. Not needed for a single button. */
  isCancel?: boolean;
};

/** At most three buttons, in reading order. */
export type Alert = {
  title?: string;
  message?: string;
  buttons: AlertButton[];
  /** Whether only a button closes the alert. */
  isLasting?: boolean;
};

export type ShowAlert = (alert: Alert) => void;

export const findCancelButton = ({ buttons }: Alert) =>
  buttons.find(({ isCancel }) => isCancel) ?? (buttons.length === 1 ? buttons[0] : undefined);
