import { COMMUNITY_EQUITY_PARTNER_ID } from '@/platform/sandboxDefaults';

import type { Redemption } from './rows/giving';
import type { World } from './World';

/** Amounts are added in cents, because 0.1 + 0.2 is more than 0.3 in floating point. */
const toCents = (amount: number): number => Math.round(amount * 100);

export const sumOf = (rows: readonly { amount: number }[]): number =>
  rows.reduce((cents, { amount }) => cents + toCents(amount), 0) / 100;

export const minus = (amount: number, less: number): number => (toCents(amount) - toCents(less)) / 100;

/** What a member has given to charities. Shares of the company are redemptions, too, but no gifts. */
export const giftsOf = ({ redemptions }: World, user: string, status: Redemption['status']): Redemption[] =>
  redemptions.filter(
    (gift) => gift.user === user && gift.status === status && gift.partner !== COMMUNITY_EQUITY_PARTNER_ID,
  );

/** Gives a member a share of the company worth one dollar, for a review or an invitation. */
export function addShare({ clock, newId, redemptions }: World, user: string, review?: string): void {
  const [createdAt, updatedAt] = [clock.iso(), clock.iso()];
  const share = { partner: COMMUNITY_EQUITY_PARTNER_ID, amount: 1, status: 'donated' as const };
  redemptions.add({ _id: newId(), user, ...share, review, createdAt, updatedAt });
}
