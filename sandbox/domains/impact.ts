/*
 * Reports what a member has given: the credits come from the member's own record, while both
 * totals are added up from the redemptions on each request.
 */
import { memberOf, type SandboxApp } from '../frame/viewer';
import type { Redemption } from '../world/rows/giving';
import type { World } from '../world/World';

export function register(app: SandboxApp, { redemptions }: World): void {
  app.get('/api/v2/impact', (c) => {
    const { _id, impactCredits } = memberOf(c);
    // A member without a gift of this status gets 0.
    const given = (status: Redemption['status']) =>
      redemptions
        .filter((gift) => gift.user === _id && gift.status === status)
        .reduce((sum, { amount }) => sum + amount, 0);
    return c.json({
      impactCredits,
      totalDonations: given('donated'),
      totalPendingDonations: given('pending'),
    });
  });
}
