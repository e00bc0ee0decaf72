import { openMessage } from '../page/dialog.web';
import { findCancelButton, type ShowAlert } from './alert.types';

export const showAlert: ShowAlert = (alert) => {
  openMessage(alert, alert.buttons, findCancelButton(alert)?.onPress).role = 'alertdialog';
};
