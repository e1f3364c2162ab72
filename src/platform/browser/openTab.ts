import { dialogs } from '../dialogs';
import { purposeChanged } from '../latePress';
import { pageWords } from './pageWords';

/** Schemes that a browser can open or pass on. Never `javascript:`, which would run with the app's own rights. */
const openable = /^(https?|mailto|tel):/i;

/**
 * Shows a dialog whose button opens the tab. Browsers block a tab that does not open right after a press. Safari also
 * blocks it if there was a request in between.
 */
const askForPress = (url: string, open: () => Window | null) =>
  new Promise<Window | null>((resolve) => {
    const { openPage, cancel } = pageWords();
    dialogs.alert(openPage, url, [
      { text: cancel, style: 'cancel', onPress: () => resolve(null) },
      { text: 'OK', onPress: () => resolve(open()) },
    ]);
  });

export async function openTab(url: string): Promise<Window | null> {
  if (!openable.test(url)) throw new Error(`Nothing here opens "${url}"`);
  // Otherwise the second of two quick presses would open the page again.
  purposeChanged();
  const open = () => window.open(url, '_blank');
  return open() ?? askForPress(url, open);
}
