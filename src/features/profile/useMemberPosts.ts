import { useEffect, useEffectEvent, useRef } from 'react';

import type { Pages } from '@/components/longList/pages';
import { useStoredPages } from '@/components/longList/useStoredPages';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import { selectUsersReviews } from '@/state/reviews/selectors';
import { selectUserReviewIds } from '@/state/reviews/shownReviewIds';

/** The ids of a member's posts of one group ("dish,product" or "general,sales"), the newest first. */
export function useMemberPosts(userId: string, reviewTypes: string): Pages<string> {
  const dispatch = useAppDispatch();
  const request = { _id: userId, reviewTypes };
  const hasBegun = useRef(false);
  /** The first call of a visit fetches the first page. Pulling the list down later fetches newer posts. */
  const fetchFirst = () => {
    const isFetchInitial = !hasBegun.current;
    hasBegun.current = true;
    return dispatch(services.reviews.fetchProfileFeedReviews({ ...request, isFetchInitial, isFetchNewer: true }));
  };
  const list = useStoredPages({
    selectList: (state) => selectUsersReviews(state, userId)?.[reviewTypes],
    selectIds: (state) => selectUserReviewIds(state, userId, reviewTypes),
    fetchFirst,
    fetchNext: ({ skip }) => dispatch(services.reviews.fetchProfileFeedReviews({ ...request, skip })),
  });

  // Loads the list at once, even while the page shows the other one. A list from an earlier visit is refreshed.
  const begin = useEffectEvent(() => (list.status === 'new' ? list.fetchNext() : list.refresh()));
  useEffect(() => begin(), []);

  return list;
}
