import { CanceledError, isCancel } from 'axios';

/** For the steps after an answer, when whoever asked may have left. React Native has no `signal.throwIfAborted`. */
export function throwIfAborted(signal?: AbortSignal): void {
  if (signal?.aborted) throw new CanceledError();
}

/** For `catch`: a cancelled request is no failure. */
export function ignoreCancel(error: unknown): void {
  if (!isCancel(error)) throw error;
}
