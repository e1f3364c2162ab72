/** How to leave what stands open above the page, the newest last. */
const dialogs: (() => void)[] = [];

/** Longer than a browser needs for a step within a page; it does not tell when there was none to take. */
const STEP = 500;

/** Runs once the browser is back where it was. */
let onReturn: (() => void) | undefined;

function hear(event: PopStateEvent): void {
  if (!onReturn && dialogs.length === 0) return;
  // Nobody below the dialog shall go anywhere.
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

/** Opens a dialog above the page. The browser's back button leaves it, and the page below stays where it is. */
export function openAbovePage(dialog: HTMLDialogElement, leave = () => dialog.close()): void {
  document.body.append(dialog);
  dialog.showModal();
  dialogs.push(leave);
  dialog.addEventListener('close', () => dialogs.splice(dialogs.indexOf(leave), 1));
}
