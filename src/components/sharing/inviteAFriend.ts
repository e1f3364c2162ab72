import { share } from '@/platform/share';
import { getPreferredPartner } from '@/state/partners/getPreferredPartner';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';

import { sharingMeta } from './sharingMeta';

/**
 * Opens the share sheet with an invitation from the viewer, and does not wait until the sheet closes. `screen` is the
 * analytics name of the current screen.
 */
export const inviteAFriend =
  (screen: 'profile' | 'review_reward'): AppThunk<Promise<void>> =>
  async (_, getState) => {
    const { _id, username, referralCode } = selectViewer(getState());
    const { partnerId, partnerSource } = getPreferredPartner(getState());
    const partner = partnerId && { preferredPartner: partnerId, preferredPartnerSource: partnerSource };
    const invitation = { _id, username, ...partner, isAmbassador: Boolean(referralCode) };

    const { content, options } = await sharingMeta.user(invitation, screen);
    share(content, options).catch(() => {});
    void sendEvent({
      event: EVENT_NAMES.user.shareInviteLink,
      data: { user_id: _id, username, partner_id: partnerId, partner_source: partnerSource },
    });
    trackMoE(MARKETING_EVENT_NAMES.moEngage.share.profile, { id: _id, username });
  };
