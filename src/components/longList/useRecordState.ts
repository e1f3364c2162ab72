import { useState } from 'react';

/**
 * `useState` for a row of a long list. A row that has left the screen shows the next record without being
 * made anew; what was opened or chosen for the one before is at its beginning again, also when that one comes back.
 */
export function useRecordState<Value>(recordId: string, initial: Value): [Value, (next: Value) => void] {
  const [held, setHeld] = useState({ recordId, value: initial });
  const now = held.recordId === recordId ? held : { recordId, value: initial };
  if (now !== held) setHeld(now);
  // What ends late belongs to the record that it was begun for.
  return [now.value, (value) => setHeld((latest) => (latest.recordId === recordId ? { recordId, value } : latest))];
}
