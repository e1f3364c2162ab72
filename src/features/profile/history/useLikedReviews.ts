import { useStore } from 'react-redux';

import { bySkip, type Pages } from '@/components/longList/pages';
import { usePages } from '@/components/longList/usePages';
import type { ReviewRecord } from '@/state/records/review';
import { selectReview } from '@/state/reviews/selectors';
import type { RootState } from '@/state/types';

import { getLikedReviews } from './likedItems';

/**
 * The reviews that the viewer applauds. If they take back their applause, the review stays on the screen, but leaves the
 * server's list, so `skip` must not count it.
 */
export function useLikedReviews(): Pages<ReviewRecord> {
  const { getState } = useStore<RootState>();
  const isUnliked = ({ _id }: ReviewRecord) => selectReview(getState(), _id)?.isLiked === false;
  const list: Pages<ReviewRecord> = usePages(
    bySkip((skip) => getLikedReviews(Math.max(0, skip - list.rows.filter(isUnliked).length))),
  );
  return list;
}
