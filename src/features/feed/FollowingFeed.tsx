import { useStoredPages } from '@/components/longList/useStoredPages';
import { LoadingReviewCard } from '@/features/reviews/public/LoadingReviewCard';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectFollowingFeedIds } from '@/state/reviews/shownReviewIds';
import { selectViewerId } from '@/state/users/selectors';

import { EndOfFollowingFeed } from './EndOfFeed';
import { FeedCards } from './FeedCards';
import type { ReadingDepth } from './useReadingDepth';
import { useSectionList } from './useSectionList';

interface Props {
  reading: ReadingDepth;
  /** Only members can follow somebody. */
  isMember: boolean;
}

/** Posts of those whom the viewer follows. */
export function FollowingFeed({ reading, isMember }: Props) {
  const dispatch = useAppDispatch();
  const hasNoViewer = useAppSelector((state) => state.users.viewer.fetched && !selectViewerId(state));

  const stored = useStoredPages({
    selectList: ({ reviews }) => reviews.feed,
    selectIds: selectFollowingFeedIds,
    fetchFirst: () => {
      // This may be a member whose own record failed to load: try that again, too.
      if (hasNoViewer) void dispatch(services.users.retryFetchViewer());
      reading.restart('following');
      return dispatch(services.reviews.fetchFeedTabReviews({ feedType: 'following', isFetchInitial: true }));
    },
    fetchNext: ({ skip, omitted }) =>
      dispatch(services.reviews.fetchFeedTabReviews({ feedType: 'following', skip, nin: omitted })),
    isHeldBack: !isMember,
  });
  const list = useSectionList({ section: 'following', list: stored, reading });

  return (
    <FeedCards
      empty={null}
      end={<EndOfFollowingFeed />}
      feedType="following"
      list={list}
      onReach={(index) => reading.reach('following', index)}
      screen="feed"
      skeleton={<LoadingReviewCard showSignUpPrompt={hasNoViewer && !isMember} />}
    />
  );
}
