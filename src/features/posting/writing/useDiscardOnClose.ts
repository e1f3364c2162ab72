import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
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
    // `discard` returns false if the edit is being saved.
    if (!dispatch(services.post.discard('edit'))) return;
    void sendEvent({ event: EVENT_NAMES.review.discardEditReview, data });
  };

/** Discards the changes of an edited review when its form closes in any way, unless they were being saved. */
export function useDiscardOnClose(reviewId: string): void {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isSaving = useAppSelector(({ reviews }) => reviews.edit.loading);
  /**
   * Whether the edit was being saved when its form was last in front. If the save fails while the form slides away, the
   * changes must not be discarded.
   */
  const [wasSaving, setWasSaving] = useState(isSaving);
  if (isFocused && wasSaving !== isSaving) setWasSaving(isSaving);
  const discard = useEffectEvent(() => {
    if (!wasSaving) dispatch(discardEdit(reviewId));
  });
  useEffect(() => () => discard(), []);
}
