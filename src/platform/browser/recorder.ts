export interface RecordedCall {
  name: string;
  given: unknown[];
}

/** How many calls are kept, so that a page that stays open does not fill the memory. */
const limit = 500;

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
      if (calls.length > limit) calls.shift();
      if (isFailing) throw new Error(`${name} failed`);
    },
  };
}
