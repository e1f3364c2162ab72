import type { BackButton } from './backButton.types';

const listeners: (() => boolean)[] = [];

/** Presses the button; tells whether somebody took the press. */
export const pressBack = (): boolean => [...listeners].reverse().some((listener) => listener());

const isBehindDialog = () => document.querySelector('dialog[open], [aria-modal="true"]') !== null;

// On a keyboard, Escape is the way back. Dialogs close by it themselves.
if (typeof document !== 'undefined') {
  const listen = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.isComposing || isBehindDialog()) return;
    setTimeout(() => event.defaultPrevented || pressBack());
  };
  // On its way down: text fields let no key out again.
  document.addEventListener('keydown', listen, { capture: true });
}

export const backButton: BackButton = {
  onPress(listener) {
    listeners.push(listener);
    return () => void listeners.splice(listeners.indexOf(listener), 1);
  },
};
