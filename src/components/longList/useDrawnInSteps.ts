import { startTransition, useEffect, useEffectEvent } from 'react';

import { useRecordState } from './useRecordState';

const STEP = 5;

/** How many parts have been drawn so far, by record, for records that take more than one step. */
const drawnCounts = new Map<string, number>();

/**
 * How many parts of a record, such as its comments, to draw now. The number begins with a few and grows in steps, so
 * that the list can be scrolled meanwhile. If the record was shown before, it begins with as many as were drawn then:
 * somebody who scrolls back up sees the end of the row first.
 */
export function useDrawnInSteps(recordId: string, length: number): number {
  const [count, setCount] = useRecordState(recordId, drawnCounts.get(recordId) ?? STEP);
  const drawMore = useEffectEvent(() => {
    drawnCounts.set(recordId, count + STEP);
    startTransition(() => setCount(count + STEP));
  });
  const hasMore = count < length;
  useEffect(() => {
    if (hasMore) drawMore();
  }, [recordId, count, hasMore]);
  return count;
}
