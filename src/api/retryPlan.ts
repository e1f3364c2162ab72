import { appState } from '@/platform/appState';

/**
 * Plans the next try of one thing. A new plan takes the place of the last one, and the try comes early
 * when the app returns to the front. With a signal, its end takes the plan back.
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
