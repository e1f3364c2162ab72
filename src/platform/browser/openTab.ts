import { purposeChanged } from '../latePress';

/** What a browser can show or hand on. Above all no scripts: they would run with the app's own rights. */
const openable = /^(https?|mailto|tel):/i;

/** Opens an address beside the app. */
export function openTab(url: string): Window | null {
  if (!openable.test(url)) throw new Error(`Nothing here opens "${url}"`);
  // The second of two quick presses would open it once more.
  purposeChanged();
  return window.open(url, '_blank');
}
