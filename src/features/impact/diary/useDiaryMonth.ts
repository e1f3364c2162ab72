import { useEffect, useRef, useState } from 'react';

import { useAppDispatch } from '@/state/hooks';

import { fetchMonth } from './fetchMonth';

/**
 * Fetches a month, and tries again on each visit until that has succeeded. Answers whether the first answer is still to
 * come: after a failure, the calendar shows what is known.
 */
export function useDiaryMonth(month: number, isVisited: boolean): boolean {
  const dispatch = useAppDispatch();
  const here = useRef(new Set<number>());
  const [answered, setAnswered] = useState<readonly number[]>([]);

  useEffect(() => {
    if (!isVisited || here.current.has(month)) return;
    void dispatch(fetchMonth(month)).then((hasCome) => {
      if (hasCome) here.current.add(month);
      setAnswered((months) => [...months, month]);
    });
  }, [dispatch, month, isVisited]);
  return !answered.includes(month);
}
