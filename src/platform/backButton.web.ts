import type { BackButton } from './backButton.types';

const listeners: (() => boolean)[] = [];

/** Presses the button. Returns whether a listener has handled the press. */
export const pressBack = (): boolean => [...listeners].reverse().some((listener) => listener());

const isBehindDialog = () => document.querySelector('dialog[open], [aria-modal="true"]') !== null;

// The Escape key stands in for the back button. Dialogs close on Escape by themselves.
if (typeof document !== 'undefined') {
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.isComposing || isBehindDialog()) return;
    // Wait for all other listeners, which may handle the key themselves.
    setTimeout(() => event.defaultPrevented || pressBack());
  };
  // This listens in the capture phase, since text fields stop the propagation of all keys.
  document.addEventListener('keydown', onKeyDown, { capture: true });
}

export const backButton: BackButton = {
  onPress(listener) {
    listeners.push(listener);
    return () => void listeners.splice(listeners.indexOf(listener), 1);
  },
};
