/** The functions that close the open dialogs, the newest last. */
const dialogs: (() => void)[] = [];

/** How long to wait, in ms, for `history.forward()` to end. It fires no event when there was nowhere to go. */
const STEP = 500;

/** Closes the newest dialog, once `history.forward()` has undone the step back. */
let onReturn: (() => void) | undefined;

/**
 * The step back that has opened a dialog, such as a question about unsaved changes. The page undoes that step itself:
 * this second event is not for the dialog.
 */
let cause: Event | undefined;

function hear(event: PopStateEvent): void {
  if (cause) {
    if (event !== cause) cause = undefined;
    return;
  }
  if (!onReturn && dialogs.length === 0) return;
  // The page below must not navigate.
  event.stopImmediatePropagation();
  if (onReturn) return onReturn();

  const timer = setTimeout(() => onReturn?.(), STEP);
  onReturn = () => {
    onReturn = undefined;
    clearTimeout(timer);
    dialogs.at(-1)?.();
  };
  history.forward();
}

if (typeof document !== 'undefined') window.addEventListener('popstate', hear, { capture: true });

/** Opens a dialog above the page. The browser's back button closes it, and the page below stays where it is. */
export function openAbovePage(dialog: HTMLDialogElement, leave = () => dialog.close()): void {
  cause = window.event?.type === 'popstate' ? window.event : undefined;
  document.body.append(dialog);
  dialog.showModal();
  dialogs.push(leave);
  dialog.addEventListener('close', () => dialogs.splice(dialogs.indexOf(leave), 1));
}
