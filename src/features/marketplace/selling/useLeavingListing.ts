import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useKeptInBackground } from '@/features/posting/public/useKeptInBackground';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { askToDiscard } from '@/services/post/askToDiscard';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { hasChanges, type SalesPostDraft } from '@/state/reviews/salesPost';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

const discard =
  ({ draftId }: SalesPostDraft): AppThunk =>
  (dispatch, getState) => {
    if (getState().reviews.salesPost.draftId === draftId) dispatch(services.post.discard('sales'));
  };

/**
 * The arrow of the form gives a listing up, and asks before. Whoever leaves in any other way finds it again when they
 * come back.
 */
export function useLeavingListing(draft: SalesPostDraft): () => void {
  const { t } = useTranslation('salesPost');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const viewerId = useAppSelector(selectViewerId);
  /** After a log-out it is still theirs. */
  const [owner, setOwner] = useState(viewerId);
  if (viewerId && viewerId !== owner) setOwner(viewerId);
  const isGivenUp = useRef(false);
  const { _id, images, loading } = draft;
  const isChanged = hasChanges(draft);
  const isWorthKeeping = isChanged || (!_id && images.length > 0);

  useKeptInBackground(() => (owner && !loading && isWorthKeeping ? services.listing.keep(owner, draft) : undefined));

  const leave = () => {
    leaveScreen(navigation);
    return true as const;
  };
  useAndroidBackButton(leave);

  const end = useEffectEvent(() => {
    if (owner && (loading || isWorthKeeping) && !isGivenUp.current) dispatch(services.listing.putAside(owner, draft));
    else dispatch(discard(draft));
    // While the form was open there was no place for any other.
    dispatch(services.post.offerUnsent());
  });
  useEffect(() => () => end(), []);

  const giveUp = () => {
    isGivenUp.current = true;
    leave();
  };
  return () => {
    // What is on its way needs its form no more, and is offered again should it fail.
    if (loading) leave();
    else if (isChanged) askToDiscard(t(_id ? 'discardPostChanges' : 'discardPostTitle'), { onDiscard: giveUp });
    else {
      void sendEvent({ event: EVENT_NAMES.salesPost.discardEditPost, data: { screen_name: screens.createSalesPost } });
      giveUp();
    }
  };
}
