import { openMessage } from '../page/dialog.web';
import { findCancelButton, type ShowAlert } from './alert.types';

export const showAlert: ShowAlert = (alert) => {
  const onDismiss = alert.isLasting ? null : findCancelButton(alert)?.onPress;
  openMessage(alert, alert.buttons, onDismiss).role = 'alertdialog';
};
