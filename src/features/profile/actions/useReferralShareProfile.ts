/*
 * Runs the steps of an invitation in order and tells callers whether one is under way. The flag
 * lives in the store, so every component that uses this hook sees the same state.
 */
import { inviteAFriend } from '@/components/sharing/inviteAFriend';
import { failureKey } from '@/i18n/failureKey';
import { i18n } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { setShowReferralLinkLoading } from '@/state/profile/profileSlice';
import { selectShowReferralLinkLoading } from '@/state/profile/selectors';
import { screens } from '@/tracking/vocabulary';

import { fetchPartnerData } from './fetchPartnerData';

/** Shares the viewer's invitation. Its link comes from another service, which may take a moment. */
export function useReferralShareProfile(): [shareProfile: () => Promise<void>, isLoading: boolean] {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(selectShowReferralLinkLoading);

  const shareProfile = async () => {
    dispatch(setShowReferralLinkLoading(true));
    try {
      // Must come first: the invitation names a partner, which is found from this data.
      await dispatch(fetchPartnerData());
      await dispatch(inviteAFriend(screens.profile));
    } catch {
      dialogs.alert(i18n.t(failureKey()));
    }
    // Reached after success and failure alike, since the catch ends every rejection; otherwise the
    // spinner would stay.
    dispatch(setShowReferralLinkLoading(false));
  };
  return [shareProfile, isLoading];
}
