/*
 * Builds a modal alert from a title, a message and buttons, and hands it to `openAbovePage`, which
 * puts it on the page. A pressed button goes straight to `close`, which takes the dialog away and
 * then runs that button's handler. Escape, a click on the backdrop and the browser's back button
 * go through `leaveWithoutChoice` first, which decides whether the alert may be left at all. The
 * style sheet is a child of the dialog, so it comes and goes with it.
 */
import type { DialogButton } from '../dialogs.types';
import { openAbovePage } from './openAbovePage';

/** Imitates a phone's own alert, which no app can style. */
const css = `
  dialog.message { border: 0; padding: 0; width: min(300px, calc(100vw - 48px)); border-radius: 16px;
    background: #fff; color: #212121; font: 14px/1.45 Montserrat-Regular, system-ui, sans-serif;
    text-align: center; box-shadow: 0 16px 48px rgb(33 33 33 / 25%); overflow: hidden; }
  dialog.message::backdrop { background: rgb(33 33 33 / 45%); }
  dialog.message[open], dialog.message[open]::backdrop { animation: message-in 160ms ease-out; }
  @keyframes message-in { from { opacity: 0; } }
  dialog.message h2 { margin: 24px 20px 0; font: 600 17px/1.3 Montserrat-SemiBold, system-ui, sans-serif; }
  dialog.message p { margin: 8px 20px 0; max-height: 50vh; overflow: auto; white-space: pre-line;
    overflow-wrap: anywhere; }
  dialog.message menu { display: flex; flex-wrap: wrap; margin: 20px 0 0; padding: 0; }
  dialog.message button { flex: 1 1 50%; min-height: 48px; padding: 8px 12px; border: 0;
    border-top: 1px solid #e0e0e0; background: none; color: #c2410c; cursor: pointer;
    font: 600 15px/1.3 Montserrat-SemiBold, system-ui, sans-serif; }
  dialog.message button + button { box-shadow: -1px 0 #e0e0e0; }
  dialog.message menu.stacked button { flex-basis: 100%; box-shadow: none; }
  dialog.message button.cancel { font-family: Montserrat-Regular, system-ui, sans-serif; font-weight: 400; color: #616161; }
  dialog.message button.destructive { color: #c62828; }
  dialog.message button:hover { background: #fafafa; }
  dialog.message button:focus-visible { outline: 2px solid #f9642d; outline-offset: -4px; border-radius: 12px; }
`;

/**
 * The text is set as `textContent`, so markup in a title or message appears as plain characters.
 * An undefined `className` becomes the empty default.
 */
function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, text = '', className = '') {
  const made = document.createElement(tag);
  made.textContent = text;
  made.className = className;
  return made;
}

interface PageDialog {
  title: string;
  message: string;
  buttons: DialogButton[];
  cancelable: boolean;
}

/** Shows an alert above the page. The browser keeps the focus inside, and restores it afterwards. */
export function showPageDialog({ title, message, buttons, cancelable }: PageDialog): void {
  const dialog = element('dialog', '', 'message');
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title);

  // The handler runs last, when the dialog is already gone, so it can open another one.
  const close = (button?: DialogButton) => {
    dialog.close();
    dialog.remove();
    button?.onPress?.();
  };
  // A cancel button counts as pressed here, even if `cancelable` is false. With `cancelable` alone
  // the alert closes and no handler runs. With neither, nothing happens and the alert stays open.
  const leaveWithoutChoice = () => {
    const cancel = buttons.find(({ style }) => style === 'cancel');
    if (cancel || cancelable) close(cancel);
  };

  // Two buttons share a row at half the width each. From three on, each takes a full row.
  const menu = element('menu', '', buttons.length > 2 ? 'stacked' : '');
  for (const button of buttons) {
    const made = element('button', button.text, button.style);
    made.type = 'button';
    made.addEventListener('click', () => close(button));
    menu.append(made);
  }
  dialog.append(
    element('style', css),
    element('h2', title),
    ...(message.trim() ? [element('p', message.trim())] : []),
    menu,
  );

  // This cannot use the `cancel` event: at the second Escape, browsers close a dialog even if the event is prevented.
  dialog.addEventListener('keydown', (event) => {
    if (event.key !== 'Escape') return;
    event.preventDefault();
    leaveWithoutChoice();
  });
  dialog.addEventListener('click', (event) => {
    // A click on the backdrop has the dialog itself as its target, one on a button has that
    // button.
    if (event.target === dialog) leaveWithoutChoice();
  });
  // The back button must follow the same rule as Escape, so this replaces the default, which would
  // close the dialog without running the cancel handler.
  openAbovePage(dialog, leaveWithoutChoice);
}
