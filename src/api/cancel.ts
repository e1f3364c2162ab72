import { CanceledError, isCancel } from 'axios';

/** For the steps after an answer, since the caller may have cancelled. React Native has no `signal.throwIfAborted`. */
export function throwIfAborted(signal?: AbortSignal): void {
  if (signal?.aborted) throw new CanceledError();
}

/** For `catch`: a cancelled request is no failure. */
export function ignoreCancel(error: unknown): void {
  if (!isCancel(error)) throw error;
}
