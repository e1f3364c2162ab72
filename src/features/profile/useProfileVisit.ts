/*
 * Starts the side work of a visit to a profile: one analytics event, then up to four fetches. None
 * of them is awaited and nothing is returned. Flags in the store keep data that was already
 * fetched from being requested again.
 */
import { useEffect, useEffectEvent } from 'react';

import { fetchPartners } from '@/services/partners';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectImpactCreditsFetched } from '@/state/impact/selectors';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import type { ShownMember } from './shownMember';

/** Reports the visit to analytics, and fetches what the page shows besides the member's record. */
export function useProfileVisit({ _id, username }: ShownMember, isUserViewer: boolean): void {
  const dispatch = useAppDispatch();
  const viewer = useAppSelector(selectViewer);
  const isImpactFetched = useAppSelector(selectImpactCreditsFetched);
  const areGiftsFetched = useAppSelector((state) => state.redemptions.redeemed.fetched);

  // As an effect event, this reads the current props and store values when it runs, without a
  // change in them running it again.
  const begin = useEffectEvent(() => {
    const { profile, user } = EVENT_NAMES;
    if (isUserViewer) void sendEvent({ event: profile.viewProfile });
    else void sendEvent({ event: user.viewUser, data: { user_id: _id, username } });

    if (isUserViewer && !isImpactFetched) {
      void dispatch(services.impact.fetchImpact());
      void dispatch(fetchPartners());
    }
    // This concerns the viewer and not the member shown, so it also runs on other members'
    // profiles.
    if (viewer.influencer && viewer._id) void dispatch(services.users.fetchAmbassador({ userId: viewer._id }));
    if (!areGiftsFetched) void dispatch(services.challenge.fetchRedemptions({ isUserViewer, userID: _id }));
  });
  // Runs on opening, and again if `isUserViewer` changes, which reports the visit anew as the
  // other kind.
  useEffect(() => begin(), [isUserViewer]);
}
