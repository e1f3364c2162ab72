import { useRef } from 'react';
import { useStore } from 'react-redux';

import type { Pages } from '@/components/longList/pages';
import { useStoredPages } from '@/components/longList/useStoredPages';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import { selectPersonalisedFeedIds } from '@/state/reviews/shownReviewIds';
import type { RootState } from '@/state/types';

import { useFeedStart } from './useFeedStart';

const PAGE_SIZE = 10;

const selectPersonalisedFeed = ({ reviews }: RootState) => reviews.personalisedFeed;

/**
 * The feed that the server puts together for the viewer. Pulling it down fetches the next page instead of the first
 * one. If that brings nothing new, the next pull begins at the first page.
 */
export function usePersonalisedFeed(): Pages<string> {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const hasStarted = useFeedStart(true) !== undefined;
  const isExhausted = useRef(false);

  const fetchNext = async (isRefresh = false) => {
    const before = selectPersonalisedFeed(store.getState());
    const isFirst = before.items.length === 0 || (isRefresh && isExhausted.current);
    // `skip` counts only pages that have arrived.
    const page = isFirst ? 1 : before.skip / PAGE_SIZE + 1;
    await dispatch(services.reviews.fetchPersonalisedFeedItems({ page, isRefresh: isRefresh && !isFirst }));
    const { error, hasMore, items } = selectPersonalisedFeed(store.getState());
    if (!error) isExhausted.current = isRefresh && !isFirst && (!hasMore || items === before.items);
  };

  return useStoredPages({
    selectList: selectPersonalisedFeed,
    selectIds: selectPersonalisedFeedIds,
    fetchFirst: () => fetchNext(true),
    fetchNext: () => fetchNext(),
    isHeldBack: !hasStarted,
  });
}
