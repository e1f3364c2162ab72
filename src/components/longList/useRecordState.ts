import { useState } from 'react';

/**
 * `useState` for a row of a long list. Such rows are recycled for other records without being mounted again: whenever
 * the record changes, the state starts from `initial`, also for a record that was shown before.
 */
export function useRecordState<Value>(recordId: string, initial: Value): [Value, (next: Value) => void] {
  const [held, setHeld] = useState({ recordId, value: initial });
  const current = held.recordId === recordId ? held : { recordId, value: initial };
  if (current !== held) setHeld(current);
  // A call that comes late must not change the state of another record.
  return [current.value, (value) => setHeld((latest) => (latest.recordId === recordId ? { recordId, value } : latest))];
}
