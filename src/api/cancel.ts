import { CanceledError, isCancel } from 'axios';

/** For a step after an answer: whoever wanted it may have gone. Phones' own signals cannot do this. */
export function throwIfAborted(signal?: AbortSignal): void {
  if (signal?.aborted) throw new CanceledError();
}

/** For whoever has nothing to tell a person who has gone. */
export function ignoreCancel(error: unknown): void {
  if (!isCancel(error)) throw error;
}
