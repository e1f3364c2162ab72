import { purposeChanged } from '../latePress';

/** Schemes that a browser can open or pass on. Never `javascript:`, which would run with the app's own rights. */
const openable = /^(https?|mailto|tel):/i;

export function openTab(url: string): Window | null {
  if (!openable.test(url)) throw new Error(`Nothing here opens "${url}"`);
  // Otherwise the second of two quick presses would open it again.
  purposeChanged();
  return window.open(url, '_blank');
}
