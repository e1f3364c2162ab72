import { useEffect, useState } from 'react';

import { recordIdOf } from '@/app/utils/slugs';
import type { ScreenParams } from '@/navigation/screenParams';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectReview } from '@/state/reviews/selectors';

type GivenReview = ScreenParams['ReviewReward']['review'];
export type RewardedReview = NonNullable<GivenReview>;

/**
 * The review that has earned the reward. Right after it was posted, the route has the whole review. A link or an activity
 * gives only its id, so the rest is fetched.
 */
export function useRewardedReview(given: GivenReview) {
  const id = recordIdOf('review', given) ?? '';
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => selectReview(state, id));
  // Without an id, nothing can be fetched.
  const [hasFailed, setHasFailed] = useState(id === '');
  const isComplete = given?.type !== undefined;

  useEffect(() => {
    if (isComplete || hasFailed) return;
    void dispatch(services.reviews.fetchOne(id)).then(([, answer]) => setHasFailed(!answer));
  }, [dispatch, isComplete, hasFailed, id]);

  const review: GivenReview = isComplete ? given : stored;
  return { review: review?.type ? review : undefined, hasFailed, retry: () => setHasFailed(id === '') };
}
