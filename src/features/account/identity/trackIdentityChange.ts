import type { Identity } from '@/state/records/user';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

export const trackIdentityChange = (before: Identity | '' | undefined, chosen: Identity): void =>
  void sendEvent({
    event: EVENT_NAMES.profile.selectIdentity,
    data: { original_identity: before, final_identity_saved: chosen },
  });
