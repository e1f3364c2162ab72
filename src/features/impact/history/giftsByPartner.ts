import { config } from '@/app/config';
import { sortAlphabetically } from '@/app/utils/lists';
import type { PartnerRecord, RedemptionRecord } from '@/state/records/impact';
import { sumOf } from '@/state/redemptions/cents';

/** All gifts to one partner, added up. */
export interface PartnerGifts extends RedemptionRecord {
  /** Missing if the partner is no longer listed. */
  partner?: PartnerRecord;
}

export const isPending = ({ status }: RedemptionRecord): boolean => status === 'pending';

/** Credits that went into the company itself have bought shares, so they are not a gift. */
export const isEquity = ({ partnerId }: RedemptionRecord): boolean =>
  partnerId === config.zorvelaCommunityEquityPartnerId;

/** The sum that each partner was given, sorted by the partners' names; those without a name come last. */
export function giftsByPartner(
  gifts: readonly RedemptionRecord[],
  partners: Readonly<Record<string, PartnerRecord>>,
): PartnerGifts[] {
  const oneGiftPerPartner = gifts.filter(
    (gift, index) => gifts.findIndex(({ partnerId }) => partnerId === gift.partnerId) === index,
  );
  return oneGiftPerPartner
    .map((gift) => ({
      ...gift,
      amount: sumOf(gifts.filter(({ partnerId }) => partnerId === gift.partnerId)),
      partner: partners[gift.partnerId],
    }))
    .sort(
      ({ partner: one }, { partner: other }) =>
        Number(!one?.name) - Number(!other?.name) || sortAlphabetically(one?.name, other?.name),
    );
}
