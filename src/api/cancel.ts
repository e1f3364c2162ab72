import { CanceledError, isCancel } from 'axios';

/**
 * Call this between two steps: the caller may have cancelled meanwhile. React Native has no `signal.throwIfAborted`.
 */
export function throwIfAborted(signal?: AbortSignal): void {
  if (signal?.aborted) throw new CanceledError();
}

/** For `catch`: throws every other error again. A cancelled request is no failure. */
export function ignoreCancel(error: unknown): void {
  if (!isCancel(error)) throw error;
}
