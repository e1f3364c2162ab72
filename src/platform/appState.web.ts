/*
 * Derives the app state from the page's visibility, keeps it in one module variable, and tells the
 * listeners only when it changes. Without a document it starts as active, and only calls of
 * `setAppState` change it.
 */
import type { AppStateName, AppStateService } from './appState.types';

const listeners = new Set<(state: AppStateName) => void>();
const hasPage = typeof document !== 'undefined';
const stateOfPage = (): AppStateName => (document.hidden ? 'background' : 'active');

let state: AppStateName = hasPage ? stateOfPage() : 'active';

/** Called when the page is shown or hidden, and by tests, which have no page. */
export function setAppState(next: AppStateName): void {
  if (next === state) return;
  state = next;
  // The copy keeps this round unaffected by listeners that are added or removed during it.
  for (const listener of [...listeners]) listener(next);
}

if (hasPage) document.addEventListener('visibilitychange', () => setAppState(stateOfPage()));

export const appState: AppStateService = {
  current: () => state,
  onChange(listener) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
