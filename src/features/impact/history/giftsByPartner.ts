import { config } from '@/app/config';
import { sortAlphabetically } from '@/app/utils/lists';
import type { PartnerRecord, RedemptionRecord } from '@/state/records/impact';
import { sumOf } from '@/state/redemptions/cents';

/** All that one partner was given; its record may be unknown here. */
export interface PartnerGifts extends RedemptionRecord {
  partner?: PartnerRecord;
}

export const isPending = ({ status }: RedemptionRecord): boolean => status === 'pending';

/** Credits that went into the company itself are shares, and no gift. */
export const isEquity = ({ partnerId }: RedemptionRecord): boolean =>
  partnerId === config.zorvelaCommunityEquityPartnerId;

/** The sum that each partner was given, sorted by the partners' names; those without a name come last. */
export function giftsByPartner(
  gifts: readonly RedemptionRecord[],
  partners: Readonly<Record<string, PartnerRecord>>,
): PartnerGifts[] {
  const firstOnes = gifts.filter(
    (gift, index) => gifts.findIndex(({ partnerId }) => partnerId === gift.partnerId) === index,
  );
  return firstOnes
    .map((first) => ({
      ...first,
      amount: sumOf(gifts.filter(({ partnerId }) => partnerId === first.partnerId)),
      partner: partners[first.partnerId],
    }))
    .sort(
      ({ partner: one }, { partner: other }) =>
        Number(!one?.name) - Number(!other?.name) || sortAlphabetically(one?.name, other?.name),
    );
}
