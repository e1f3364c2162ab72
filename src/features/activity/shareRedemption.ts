import { sharingMeta } from '@/components/sharing/sharingMeta';
import { share } from '@/platform/share';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

interface Redemption {
  partnersCount?: number;
  /** The partner that received most. */
  maxRedemptionPartner?: string;
  totalAmount?: number;
}

/** Opens the share sheet with the donation page. Analytics counts this even if nothing is shared in the end. */
export function shareRedemption({ partnersCount = 0, maxRedemptionPartner, totalAmount }: Redemption): void {
  const { content, options } = sharingMeta.challenge(partnersCount);
  share(content, options).catch(() => {});
  void sendEvent({
    event: EVENT_NAMES.activity.shareDonation,
    data: { screen_name: screens.activity, donation_amount: totalAmount, partner_count: partnersCount },
  });
  trackMoE(MARKETING_EVENT_NAMES.moEngage.share.donation, { partner_name: maxRedemptionPartner });
}
