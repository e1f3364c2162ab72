import { useState } from 'react';

/**
 * `useState` for a row of a long list. A row that has left the screen shows the next record without being
 * made anew; what was opened or chosen for the one before is at its beginning again.
 */
export function useRecordState<Value>(recordId: string, initial: Value): [Value, (next: Value) => void] {
  const [held, setHeld] = useState({ recordId, value: initial });
  const value = held.recordId === recordId ? held.value : initial;
  return [value, (next) => setHeld({ recordId, value: next })];
}
