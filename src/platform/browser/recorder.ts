export interface RecordedCall {
  name: string;
  /** The arguments of the call. */
  given: unknown[];
}

/** The oldest calls are dropped, so that a page that stays open does not fill the memory. */
const MAX_CALLS = 500;

/** Stands in for a vendor's service: records the calls, and fails them when told to. */
export function createRecorder() {
  const calls: RecordedCall[] = [];
  let isFailing = false;

  return {
    calls,
    /** From now on every call fails, until `work`. */
    fail: () => {
      isFailing = true;
    },
    work: () => {
      isFailing = false;
    },
    record: (name: string, ...given: unknown[]): void => {
      calls.push({ name, given });
      if (calls.length > MAX_CALLS) calls.shift();
      if (isFailing) throw new Error(`${name} failed`);
    },
  };
}
