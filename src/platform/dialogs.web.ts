import type { DialogButton, Dialogs } from './dialogs.types';
import { showPageDialog } from './browser/pageDialog';

export interface ShownDialog {
  title: string;
  message: string;
  buttons: DialogButton[];
  cancelable: boolean;
  /** Presses the button with this text, which also closes the dialog. */
  press(text: string): void;
}

/** The open dialogs of tests, which have no page to show them on, the newest last. */
export const shownDialogs: ShownDialog[] = [];

function recordDialog(dialog: Omit<ShownDialog, 'press'>) {
  const shown: ShownDialog = {
    ...dialog,
    press(text) {
      const button = dialog.buttons.find((candidate) => candidate.text === text);
      if (!button) throw new Error(`The dialog "${dialog.title}" has no button "${text}"`);
      shownDialogs.splice(shownDialogs.indexOf(shown), 1);
      button.onPress?.();
    },
  };
  shownDialogs.push(shown);
}

export const dialogs: Dialogs = {
  alert(title, message = '', buttons = [], { cancelable = false } = {}) {
    const dialog = { title, message, cancelable, buttons: buttons.length ? buttons : [{ text: 'OK' }] };
    if (typeof document === 'undefined') recordDialog(dialog);
    else showPageDialog(dialog);
  },
  dismissKeyboard() {
    if (typeof document !== 'undefined') (document.activeElement as HTMLElement | null)?.blur();
  },
};
