import { useEffect, useEffectEvent } from 'react';

import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { hasChanges } from './hasChanges';

const discardEdit =
  (reviewId: string): AppThunk =>
  (dispatch, getState) => {
    const { edit } = getState().reviews;
    if (edit._id !== reviewId) return;
    const data = { review_id: reviewId, has_changes: hasChanges(edit) };
    if (!dispatch(services.post.discard('edit'))) return;
    void sendEvent({ event: EVENT_NAMES.review.discardEditReview, data });
  };

/** Whichever way the form was left: what was not saved goes with it. */
export function useDiscardedEdit(reviewId: string): void {
  const dispatch = useAppDispatch();
  const discard = useEffectEvent(() => dispatch(discardEdit(reviewId)));
  useEffect(() => () => discard(), []);
}
