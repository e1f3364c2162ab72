import type { BackButton } from './backButton.types';

const listeners: (() => boolean)[] = [];

/** Presses the button; tells whether somebody took the press. */
export const pressBack = (): boolean => [...listeners].reverse().some((listener) => listener());

const isBehindDialog = () => document.querySelector('dialog[open], [aria-modal="true"]') !== null;

// On a keyboard, Escape is the way back. Dialogs close by it themselves.
if (typeof document !== 'undefined') {
  document.addEventListener('keydown', (event) => {
    if (event.key === 'Escape' && !event.defaultPrevented && !isBehindDialog()) pressBack();
  });
}

export const backButton: BackButton = {
  onPress(listener) {
    listeners.push(listener);
    return () => void listeners.splice(listeners.indexOf(listener), 1);
  },
};
