import { useEffect } from 'react';

import { setBlockedReviews } from '@/state/blockContent/blockContentSlice';
import { useAppDispatch } from '@/state/hooks';

import { readHiddenReviews } from './readHiddenReviews';

/** Leaves what the viewer has hidden out of a page's list. Whoever comes from a link has not seen the feed, which reads it too. */
export function useHiddenReviews(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    void readHiddenReviews().then((hidden) => dispatch(setBlockedReviews(hidden)));
  }, [dispatch]);
}
