import { useEffect, useRef, useState } from 'react';

import { useAppDispatch } from '@/state/hooks';

import { fetchMonth } from './fetchMonth';

/**
 * Fetches a month, and tries again on each visit until one request has succeeded. Returns whether the first request is
 * still running: after a failure, the calendar shows what the app knows already.
 */
export function useDiaryMonth(month: number, isVisited: boolean): boolean {
  const dispatch = useAppDispatch();
  const fetched = useRef(new Set<number>());
  const [answered, setAnswered] = useState<readonly number[]>([]);

  useEffect(() => {
    if (!isVisited || fetched.current.has(month)) return;
    void dispatch(fetchMonth(month)).then((isFetched) => {
      if (isFetched) fetched.current.add(month);
      setAnswered((months) => [...months, month]);
    });
  }, [dispatch, month, isVisited]);
  return !answered.includes(month);
}
