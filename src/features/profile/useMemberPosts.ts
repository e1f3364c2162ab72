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
  /** Each visit begins with the first page; whoever pulls the list down asks for what is newer. */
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

  // Also the group that the page does not show yet; what an earlier visit has left is renewed.
  const begin = useEffectEvent(() => (list.status === 'new' ? list.fetchNext() : list.refresh()));
  useEffect(() => begin(), []);

  return list;
}
