import { useState } from 'react';

/**
 * `useState` for a row of a long list. Such rows are recycled for other records without being mounted again. Whenever
 * the record changes, the state starts from `initial`, even if the row has shown that record before.
 */
export function useRecordState<Value>(recordId: string, initial: Value): [Value, (next: Value) => void] {
  const [held, setHeld] = useState({ recordId, value: initial });
  const current = held.recordId === recordId ? held : { recordId, value: initial };
  if (current !== held) setHeld(current);
  // A late call, as after a request, must not change the state of the record that the row shows by then.
  return [current.value, (value) => setHeld((latest) => (latest.recordId === recordId ? { recordId, value } : latest))];
}
