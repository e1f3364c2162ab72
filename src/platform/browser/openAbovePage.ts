/** How to leave what stands open above the page, the newest last. */
const dialogs: (() => void)[] = [];

/** Longer than a browser needs for a step within a page; it does not tell when there was none to take. */
const STEP = 500;

/** Runs once the browser is back where it was. */
let onReturn: (() => void) | undefined;

/** The step back that has opened a question. The page takes it back by a step of its own, which is not for the dialog. */
let cause: Event | undefined;

function hear(event: PopStateEvent): void {
  if (cause) {
    if (event !== cause) cause = undefined;
    return;
  }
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
  cause = window.event?.type === 'popstate' ? window.event : undefined;
  document.body.append(dialog);
  dialog.showModal();
  dialogs.push(leave);
  dialog.addEventListener('close', () => dialogs.splice(dialogs.indexOf(leave), 1));
}
