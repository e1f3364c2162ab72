/** Functions that close the open dialogs, the newest last. */
const closers: (() => void)[] = [];

/** How long to wait for the event of `history.forward()`. There is none if there was no page to go forward to. */
const FORWARD_MS = 500;

/** Closes the newest dialog. It is set only while `history.forward()` undoes a step back, and called after that. */
let afterForward: (() => void) | undefined;

/**
 * The event of a step back that has opened a dialog, such as a question about unsaved changes. The page undoes that
 * step itself, which fires a second event. Neither of the two events closes the dialog.
 */
let openingEvent: Event | undefined;

function handlePopState(event: PopStateEvent): void {
  if (openingEvent) {
    if (event !== openingEvent) openingEvent = undefined;
    return;
  }
  if (!afterForward && closers.length === 0) return;
  // The page below must not navigate.
  event.stopImmediatePropagation();
  if (afterForward) return afterForward();

  const timer = setTimeout(() => afterForward?.(), FORWARD_MS);
  afterForward = () => {
    afterForward = undefined;
    clearTimeout(timer);
    closers.at(-1)?.();
  };
  history.forward();
}

if (typeof document !== 'undefined') window.addEventListener('popstate', handlePopState, { capture: true });

/** Opens a dialog above the page. The browser's back button closes it, and the page below stays where it is. */
export function openAbovePage(dialog: HTMLDialogElement, close = () => dialog.close()): void {
  openingEvent = window.event?.type === 'popstate' ? window.event : undefined;
  document.body.append(dialog);
  dialog.showModal();
  closers.push(close);
  dialog.addEventListener('close', () => closers.splice(closers.indexOf(close), 1));
}
