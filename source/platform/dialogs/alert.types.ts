type AlertButton = {
  text: string;
  onPress?: () => void;
  /** What the back key and a tap beside the alert do as well. A single button needs no mark. */
  isCancel?: boolean;
};

/** At most three buttons, in the order in which they are read. */
export type Alert = {
  title?: string;
  message?: string;
  buttons: AlertButton[];
  /** Only a button ends it. */
  isLasting?: boolean;
};

export type ShowAlert = (alert: Alert) => void;

export const findCancelButton = ({ buttons }: Alert) =>
  buttons.find(({ isCancel }) => isCancel) ?? (buttons.length === 1 ? buttons[0] : undefined);
