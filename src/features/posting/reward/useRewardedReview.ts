import { useEffect, useState } from 'react';

import { recordIdOf } from '@/app/utils/slugs';
import type { ScreenParams } from '@/navigation/screenParams';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectReview } from '@/state/reviews/selectors';

type Given = ScreenParams['ReviewReward']['review'];
export type RewardedReview = NonNullable<Given>;

/** After posting, the whole review is given. Links and activities give only its id, so the rest is fetched. */
export function useRewardedReview(given: Given) {
  const id = recordIdOf('review', given) ?? '';
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => selectReview(state, id));
  const [hasFailed, setHasFailed] = useState(id === '');
  const isWhole = given?.type !== undefined;

  useEffect(() => {
    if (isWhole || hasFailed) return;
    void dispatch(services.reviews.fetchOne(id)).then(([, answer]) => setHasFailed(!answer));
  }, [dispatch, isWhole, hasFailed, id]);

  const review: Given = isWhole ? given : stored;
  return { review: review?.type ? review : undefined, hasFailed, retry: () => setHasFailed(id === '') };
}
