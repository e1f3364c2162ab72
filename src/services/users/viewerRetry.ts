import { appState } from '@/platform/appState';

import { sessionTimeout } from '../session/session';

let cancelPlanned: () => void = () => {};

/** One planned try at a time; it comes early when the app returns to the front. */
export function planRetry(delay: number, retry: () => void): void {
  cancelPlanned();
  const stopTimer = sessionTimeout(run, delay);
  const stopListening = appState.onChange((state) => {
    if (state === 'active') run();
  });
  cancelPlanned = () => {
    stopTimer();
    stopListening();
  };
  function run() {
    cancelPlanned();
    retry();
  }
}
