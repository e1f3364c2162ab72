/*
 * Turns the name of a button, which `extrasOf` picks by the type of activity, into the component
 * that draws it. That component gets only the part of the notification that it needs.
 */
import type { ActivityNotificationRecord } from '@/state/records/activity';

import type { ButtonName } from './cardExtras';
import { FollowSender } from './FollowSender';
import { shareRedemption } from './shareRedemption';
import { ShareRedemptionButton } from './ShareRedemptionButton';
import { ShareReferralButton } from './ShareReferralButton';

interface Props {
  notification: ActivityNotificationRecord;
  name: ButtonName;
}

/** The button on the card of an activity, such as "Follow". */
export function CardButton({ notification, name }: Props) {
  const { sender, partnersCount, maxRedemptionPartner, totalRedemptionAmount: totalAmount } = notification;
  switch (name) {
    case 'follow':
      // Without a sender, the missing value itself is returned, and React draws nothing for it.
      return sender && <FollowSender sender={sender} />;
    case 'shareDonation': {
      // The amount goes by the shorter name `totalAmount` in what `shareRedemption` receives.
      const donation = { partnersCount, maxRedemptionPartner, totalAmount };
      return <ShareRedemptionButton shareRedemption={() => shareRedemption(donation)} />;
    }
    case 'invite':
      return <ShareReferralButton />;
  }
}
