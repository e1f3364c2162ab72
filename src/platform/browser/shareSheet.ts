/*
 * Shows a title and a message in a sheet at the bottom of the page, with one button that copies
 * the message and one that closes the sheet. Copying leaves the sheet open. The returned promise
 * depends on the dialog's `close` event alone, so it resolves in the same way whether or not
 * anything was copied.
 */
import { openAbovePage } from './openAbovePage';
import { pageWords } from './pageWords';
import type { SharedContent, ShareOptions } from '../share.types';

const css = `
  dialog.share { inset: auto 0 0; margin: 0 auto; border: 0; padding: 24px 20px; width: 100%; max-width: 560px;
    max-height: 80vh; box-sizing: border-box; border-radius: 16px 16px 0 0; color: #212121;
    font: 14px/1.45 Montserrat-Regular, system-ui, sans-serif; }
  dialog.share::backdrop { background: rgb(33 33 33 / 45%); }
  dialog.share[open] { animation: share-in 200ms ease-out; }
  @keyframes share-in { from { transform: translateY(100%); } }
  @media (prefers-reduced-motion: reduce) { dialog.share[open] { animation: none; } }
  dialog.share h2 { margin: 0 0 12px; font: 600 17px/1.3 Montserrat-SemiBold, system-ui, sans-serif; overflow-wrap: anywhere; }
  dialog.share p { margin: 0 0 20px; padding: 12px; border-radius: 8px; background: #f7f7f7; white-space: pre-line;
    overflow-wrap: anywhere; }
  dialog.share button { width: 100%; min-height: 48px; border: 0; border-radius: 24px; background: #f9642d; color: #fff;
    font: 600 15px/1.3 Montserrat-SemiBold, system-ui, sans-serif; cursor: pointer; }
  dialog.share button.close { margin-top: 8px; background: none; color: #616161; }
  dialog.share :focus-visible { outline: 2px solid #2979ff; outline-offset: 2px; }
`;

/** Stands in for a phone's share sheet: shows what would be shared, and copies it. */
export function showShareSheet({ title = '', message }: SharedContent, options: ShareOptions = {}): Promise<void> {
  const dialog = document.createElement('dialog');
  const words = pageWords();
  dialog.className = 'share';
  // Only the style and the fixed words are parsed as HTML. The title and the message come from the
  // caller and are set as text below.
  dialog.innerHTML = `<style>${css}</style><h2></h2><p></p><button class="copy">${words.copy}</button><button class="close">${words.close}</button>`;
  // The elements come in the order of the markup, not of the selector. A further paragraph or
  // button placed before these would shift the names.
  const [heading, text, copy, close] = dialog.querySelectorAll<HTMLElement>('h2, p, button');
  // An empty string is passed over too: with an empty `dialogTitle` and the title "Soup", the
  // sheet is called "Soup".
  const name = options.dialogTitle || title || words.share;
  dialog.setAttribute('aria-label', name);
  if (heading) heading.textContent = name;
  if (text) text.textContent = message;

  copy?.addEventListener('click', async () => {
    try {
      await navigator.clipboard.writeText(message);
      // The label changes only once the browser has accepted the text. The title is not copied.
      copy.textContent = words.copied;
    } catch {
      // The browser may refuse access to the clipboard. Then the text is selected, ready to be copied by keyboard.
      if (text) getSelection()?.selectAllChildren(text);
    }
  });
  // There is no form around this button, so it needs a listener to close the sheet.
  close?.addEventListener('click', () => dialog.close());
  dialog.addEventListener('click', ({ target }) => {
    if (target === dialog) dialog.close();
  });
  openAbovePage(dialog);
  // The browser sends `close` in a later task, so this listener is in place in time.
  return new Promise((resolve) => {
    dialog.addEventListener('close', () => {
      dialog.remove();
      resolve();
    });
  });
}
