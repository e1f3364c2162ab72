import { useEffect, useRef, useState } from 'react';

import { useAppDispatch } from '@/state/hooks';

import { fetchMonth } from './fetchMonth';

/**
 * Reads a month by its number, on each visit until it has come. Answers whether its entries are still on their way:
 * a month that could not be had shows what is known, and is asked for again.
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
