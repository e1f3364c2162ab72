import { COMMUNITY_EQUITY_PARTNER_ID } from '@/platform/sandboxDefaults';

import type { Redemption } from './rows/giving';
import type { World } from './World';

/** Amounts are added in cents: as fractions, 0.1 and 0.2 are more than 0.3. */
const toCents = (amount: number): number => Math.round(amount * 100);

export const sumOf = (rows: readonly { amount: number }[]): number =>
  rows.reduce((cents, { amount }) => cents + toCents(amount), 0) / 100;

export const minus = (amount: number, less: number): number => (toCents(amount) - toCents(less)) / 100;

/** What a member has given to charities; what they put into the company is a share of it, and no gift. */
export const giftsOf = ({ redemptions }: World, user: string, status: Redemption['status']): Redemption[] =>
  redemptions.filter(
    (gift) => gift.user === user && gift.status === status && gift.partner !== COMMUNITY_EQUITY_PARTNER_ID,
  );

/** A dollar’s worth of the company, for a member who has helped it along: with this review, or otherwise. */
export function addShare({ clock, newId, redemptions }: World, user: string, review?: string): void {
  const [createdAt, updatedAt] = [clock.iso(), clock.iso()];
  const share = { partner: COMMUNITY_EQUITY_PARTNER_ID, amount: 1, status: 'donated' as const };
  redemptions.add({ _id: newId(), user, ...share, review, createdAt, updatedAt });
}
