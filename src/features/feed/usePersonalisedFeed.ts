import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';

import type { Pages } from '@/components/longList/pages';
import { useStoredPages } from '@/components/longList/useStoredPages';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import { selectPersonalisedFeedIds } from '@/state/reviews/shownReviewIds';
import type { RootState } from '@/state/types';

const selectPersonalisedFeed = ({ reviews }: RootState) => reviews.personalisedFeed;

/**
 * The feed that the server mixes for the viewer. Pulled down, it shows what comes next; when nothing does, the
 * next pull begins at the first page.
 */
export function usePersonalisedFeed(): Pages<string> {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  /** The last page that has come. */
  const page = useRef(0);

  const fetchPage = async (next: number, isRefresh = false) => {
    const before = selectPersonalisedFeed(store.getState()).items;
    await dispatch(services.reviews.fetchPersonalisedFeedItems({ page: next, isRefresh }));
    const { error, hasMore, items } = selectPersonalisedFeed(store.getState());
    if (error) return;
    const hasNothingNew = isRefresh && (!hasMore || items === before);
    page.current = hasNothingNew ? 0 : next;
  };

  const list = useStoredPages({
    selectList: selectPersonalisedFeed,
    selectIds: selectPersonalisedFeedIds,
    fetchFirst: () => fetchPage(page.current + 1, page.current > 0),
    fetchNext: () => fetchPage(page.current + 1),
  });

  // The store may hold the feed of an earlier visit.
  const begin = useEffectEvent(() => {
    if (list.rows.length > 0) list.refresh();
  });
  useEffect(() => begin(), []);

  return list;
}
