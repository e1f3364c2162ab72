import { startTransition, useEffect, useEffectEvent } from 'react';

import { useRecordState } from './useRecordState';

const STEP = 5;

/** How much was drawn of each record that takes more than one step. */
const drawn = new Map<string, number>();

/**
 * How many parts of a record, such as its comments, are drawn by now: some at once, the others a few at a time, so
 * that the list can be moved meanwhile. Whoever comes back from below sees the end of a row first: what was drawn
 * before is there at once.
 */
export function useDrawnInSteps(recordId: string, length: number): number {
  const [count, setCount] = useRecordState(recordId, drawn.get(recordId) ?? STEP);
  const drawMore = useEffectEvent(() => {
    drawn.set(recordId, count + STEP);
    startTransition(() => setCount(count + STEP));
  });
  const hasMore = count < length;
  useEffect(() => {
    if (hasMore) drawMore();
  }, [recordId, count, hasMore]);
  return count;
}
