import { appState } from '@/platform/appState';

/**
 * Schedules the next try of one thing, in place of the one scheduled before. The try comes early when the app returns
 * to the foreground. Aborting the signal cancels it.
 */
type PlanRetry = (delay: number, retry: () => void, signal?: AbortSignal) => void;

export function makeRetryPlan(): PlanRetry {
  let cancelPlanned = () => {};

  return (delay, retry, signal) => {
    cancelPlanned();
    const run = () => {
      cancel();
      retry();
    };
    const timer = setTimeout(run, delay);
    const stopListening = appState.onChange((state) => {
      if (state === 'active') run();
    });
    const cancel = () => {
      clearTimeout(timer);
      stopListening();
      signal?.removeEventListener('abort', cancel);
    };
    signal?.addEventListener('abort', cancel);
    cancelPlanned = cancel;
  };
}
