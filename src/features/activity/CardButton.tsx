import type { ActivityNotificationRecord } from '@/state/records/activity';

import { FollowSender } from './FollowSender';
import type { ButtonName } from './looks';
import { shareRedemption } from './shareRedemption';
import { ShareRedemptionButton } from './ShareRedemptionButton';
import { ShareReferralButton } from './ShareReferralButton';

interface Props {
  notification: ActivityNotificationRecord;
  name: ButtonName;
}

/** What the viewer can do about an activity right on its card. */
export function CardButton({ notification, name }: Props) {
  const { sender, partnersCount, maxRedemptionPartner, totalRedemptionAmount: totalAmount } = notification;
  switch (name) {
    case 'follow':
      return sender && <FollowSender sender={sender} />;
    case 'shareDonation': {
      const donation = { partnersCount, maxRedemptionPartner, totalAmount };
      return <ShareRedemptionButton shareRedemption={() => shareRedemption(donation)} />;
    }
    case 'invite':
      return <ShareReferralButton />;
  }
}
