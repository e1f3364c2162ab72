import { startTransition, useEffect, useEffectEvent } from 'react';

import { useRecordState } from './useRecordState';

const STEP = 5;

/** How many parts were drawn of each record that takes more than one step. */
const drawnCounts = new Map<string, number>();

/**
 * How many parts of a record, such as its comments, to draw now: a few at once, and the others in steps, so that the
 * list can be scrolled meanwhile. For a record that was shown before, all that was drawn then is drawn at once:
 * somebody who scrolls back up sees the end of its row first.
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
