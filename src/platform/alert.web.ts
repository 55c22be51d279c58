/*
 * Builds an alert as a modal `dialog` element and takes it out of the page once it is answered.
 * Buttons, Escape and a click beside the alert all end in `close`, which removes the element
 * before it runs the callback, so a callback can open the next alert. Texts are set as
 * `textContent`, so markup in them shows as plain characters.
 */
import type { AlertButton, ShowAlert } from './alert.types';

const styles = `
dialog.system-alert { border: 0; border-radius: 14px; padding: 24px; width: min(320px, 80vw);
  font: 16px/1.4 Roboto-Regular, Roboto, sans-serif; color: #000; box-shadow: 0 12px 40px rgba(0,0,0,.35) }
dialog.system-alert::backdrop { background: rgba(0,0,0,.45) }
dialog.system-alert h2 { margin: 0 0 10px; font: 18px Roboto-Medium, Roboto, sans-serif }
dialog.system-alert p { margin: 0 }
dialog.system-alert footer { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 8px; margin-top: 20px }
dialog.system-alert button { border: 0; border-radius: 22px; background: none; min-height: 44px; min-width: 64px;
  padding: 0 16px; color: #b3591b; font: 16px Roboto-Medium, Roboto, sans-serif; cursor: pointer }
dialog.system-alert button.destructive { color: #cb1515 }`;

const addStyles = () => {
  // The sheet is added with the first alert and stays; its id tells later calls that it is there.
  if (document.getElementById('system-alert-styles')) return;
  const sheet = document.createElement('style');
  sheet.id = 'system-alert-styles';
  sheet.textContent = styles;
  document.head.append(sheet);
};

const element = (tag: string, text: string) =>
  Object.assign(document.createElement(tag), { textContent: text });

/** Browsers' own alerts stop the page and know one button only, so this one is drawn in the page. */
export const showAlert: ShowAlert = (title, message, buttons = [{}], options = {}) => {
  addStyles();
  const dialog = document.createElement('dialog');
  dialog.className = 'system-alert';
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title);
  const footer = document.createElement('footer');
  const close = (after?: () => void) => {
    dialog.close();
    dialog.remove();
    after?.();
  };
  // A call without buttons gets one empty entry, which these defaults turn into a plain "OK".
  const addButton = ({ text = 'OK', style = 'default', onPress }: AlertButton) => {
    const button = element('button', text);
    button.className = style;
    button.addEventListener('click', () => close(onPress));
    footer.append(button);
  };
  buttons.forEach(addButton);
  dialog.append(element('h2', title), element('p', message ?? ''), footer);
  dialog.addEventListener('cancel', event => {
    // Escape would close the dialog but leave its element in the page, so the browser's own
    // closing is stopped and `close` does both.
    event.preventDefault();
    if (options.cancelable) close(options.onDismiss);
  });
  dialog.addEventListener('click', event => {
    // A click on the backdrop has the dialog itself as its target, while one on a button or a text
    // has that element.
    if (event.target === dialog && options.cancelable) close(options.onDismiss);
  });
  // `showModal` throws for an element that is not in the page, so this comes first.
  document.body.append(dialog);
  dialog.showModal();
};
