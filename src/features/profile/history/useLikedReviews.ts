import { useStore } from 'react-redux';

import { bySkip, type Pages } from '@/components/longList/pages';
import { usePages } from '@/components/longList/usePages';
import type { ReviewRecord } from '@/state/records/review';
import { selectReview } from '@/state/reviews/selectors';
import type { RootState } from '@/state/types';

import { getLikedReviews } from './likedItems';

/** Reviews that the viewer no longer applauds stay on the screen. The server's list lacks them, so `skip` does, too. */
export function useLikedReviews(): Pages<ReviewRecord> {
  const { getState } = useStore<RootState>();
  const hasLeft = ({ _id }: ReviewRecord) => selectReview(getState(), _id)?.isLiked === false;
  const list: Pages<ReviewRecord> = usePages(
    bySkip((skip) => getLikedReviews(Math.max(0, skip - list.rows.filter(hasLeft).length))),
  );
  return list;
}
