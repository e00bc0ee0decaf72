import { makeElement, openDialog } from '../page/dialog.web';
import { findCancelButton, type ShowAlert } from './alert.types';

export const showAlert: ShowAlert = (alert) => {
  const { title, message, buttons } = alert;
  const heading = title && makeElement('h2', 'margin: 0; font: 500 20px/26px Roboto, sans-serif', title);
  const text = message && makeElement('div', 'white-space: pre-line', message);
  const content = [heading, text].filter((part) => part instanceof Node);
  const dialog = openDialog(content, buttons, findCancelButton(alert)?.onPress);
  dialog.role = 'alertdialog';
  dialog.ariaLabel = title || message || null;
  // The browser would mark the first button, as if it were the answer to give.
  dialog.focus();
};
