type DialogButton = { text: string; onPress?: () => void };

const styles = {
  // Like the phone's own dialogs, these follow the phone's colour scheme, not the app's theme.
  dialog: `width: 280px; padding: 0; border: 0; border-radius: 16px; outline: none; color-scheme: light dark;
    background: light-dark(#fff, #3c4046); color: CanvasText;
    box-shadow: 0 0 0 100vmax rgb(0 0 0 / 50%); font: 16px/24px Roboto, sans-serif`,
  body: 'display: flex; flex-direction: column; gap: 16px; padding: 24px 24px 8px; overflow-wrap: anywhere',
  buttons: 'display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 0 8px; margin: 0 -16px',
  button: `min-height: 48px; padding: 0 12px; border: 0; background: none; color: inherit; cursor: pointer;
    font: 500 14px Roboto, sans-serif`,
};

export function makeElement<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  style: string,
  ...content: (Node | string)[]
) {
  const element = document.createElement(tag);
  element.style.cssText = style;
  element.append(...content);
  return element;
}

/** Opens a dialog with a title, a message or both. */
export function openMessage(
  { title, message }: { title?: string; message?: string },
  buttons: DialogButton[],
  onDismiss?: (() => void) | null,
) {
  const heading = title && makeElement('h2', 'margin: 0; font: 500 20px/26px Roboto, sans-serif', title);
  const text = message && makeElement('div', 'white-space: pre-line', message);
  const content = [heading, text].filter((part) => part instanceof Node);
  const dialog = openDialog(content, buttons, onDismiss);
  dialog.ariaLabel = title || message || null;
  // Otherwise the browser would highlight the first button, as if it were the recommended answer.
  dialog.focus();
  return dialog;
}

/**
 * Opens a dialog over the app, as the phone would. Any button closes it. The back key and a tap outside dismiss it,
 * unless `onDismiss` is null.
 */
export function openDialog(content: Node[], buttons: DialogButton[], onDismiss?: (() => void) | null) {
  const close = (action?: () => void) => {
    dialog.remove();
    action?.();
  };
  const dismiss = () => onDismiss !== null && close(onDismiss);
  const row = buttons.map(({ text, onPress }) => {
    const button = makeElement('button', styles.button, text);
    button.onclick = () => close(onPress);
    return button;
  });
  const body = makeElement('div', styles.body, ...content, makeElement('div', styles.buttons, ...row));
  const dialog = makeElement('dialog', styles.dialog, body);
  dialog.onclick = ({ target }) => target === dialog && dismiss();
  dialog.onkeyup = (event) => {
    event.stopPropagation();
    if (event.key === 'Escape') dismiss();
  };
  // Otherwise the browser would close the dialog on keydown, and the screen below would get the keyup event.
  dialog.oncancel = (event) => event.preventDefault();
  document.body.append(dialog);
  dialog.showModal();
  return dialog;
}
