/*
 * Shows a member's impact credits, the partners and the gifts made so far, and turns credits into
 * new gifts. Giving lowers the member's balance and adds one pending redemption for each item, so
 * the two have to change together. The totals are summed from the stored gifts on each request and
 * not kept separately.
 */
import type { PartnerRecord, RedemptionRecord } from '@/state/records/impact';

import { found, Refusal } from '../frame/Refusal';
import { memberOf, type SandboxApp } from '../frame/viewer';
import { pick } from '../records/common';
import { personCard } from '../records/people';
import { giftsOf, minus, sumOf } from '../world/money';
import type { Partner } from '../world/rows/giving';
import type { World } from '../world/World';

/** Impact credits, the partners that they are given to, and the gifts. */
export function register(app: SandboxApp, world: World): void {
  const { clock, newId, partners, people, redemptions } = world;

  app.get('/api/v2/impact', (c) => {
    const { _id, impactCredits } = memberOf(c);
    return c.json({
      impactCredits,
      totalDonations: sumOf(giftsOf(world, _id, 'donated')),
      totalPendingDonations: sumOf(giftsOf(world, _id, 'pending')),
    });
  });

  /** Of the listing, only the id is sent. */
  const partnerRecord = ({ donationListing: _id, ...row }: Partner) =>
    ({ ...row, donationListing: _id && { _id } }) as PartnerRecord;

  app.get('/api/v1/partners', (c) => c.json([...partners].map(partnerRecord)));

  // The amount adds up redemptions of every member and status. Only the partners are filtered by
  // status.
  app.get('/api/v1/redemptions/summary', (c) =>
    c.json({
      redemptions: { amount: sumOf([...redemptions]) },
      partners: { metadata: { activePartnersCount: partners.filter(({ status }) => status === 'active').length } },
    }),
  );

  app.get('/api/v2/redemptions', (c) => {
    const giver = found(people.get(c.req.query('userId')), 'member');
    const data = redemptions
      .filter(({ user }) => user === giver._id)
      .sort((a, b) => Date.parse(b.createdAt) - Date.parse(a.createdAt))
      .map(({ partner: partnerId, ...gift }): RedemptionRecord => ({
        ...pick(gift, ['amount', 'status', 'createdAt', 'updatedAt']),
        partnerId,
        user: personCard(giver),
      }));
    return c.json({ data });
  });

  app.post('/api/v1/redemptions', async (c) => {
    const viewer = memberOf(c);
    const { items } = (await c.req.json()) as { items: { partner: string; amount: number }[] };
    // A body without items ends up here too, since the optional call then gives undefined.
    // Number.isFinite does not convert, so an amount sent as the string "5" is refused.
    if (!items?.every(({ amount }) => Number.isFinite(amount) && amount >= 0))
      throw new Refusal(400, 'An amount is a number');
    const total = sumOf(items);
    // Single items may be 0 as long as the sum is not. With 10 credits, gifts of 4 and 7 make 11
    // and are refused as a whole.
    if (total === 0 || total > viewer.impactCredits) throw new Refusal(400, 'The credits do not suffice');
    // Every partner is checked before anything changes. If the second of two partners is inactive,
    // the credits stay untouched and no gift is stored.
    for (const { partner } of items) {
      if (found(partners.get(partner), 'partner').status !== 'active') {
        throw new Refusal(400, 'This partner takes no gifts now');
      }
    }
    // Nothing is awaited between the check of the balance and this line, so no other request can
    // spend the same credits in between.
    viewer.impactCredits = minus(viewer.impactCredits, total);
    const time = clock.iso();
    for (const item of items) {
      redemptions.add({
        _id: newId(),
        user: viewer._id,
        ...item,
        status: 'pending',
        createdAt: time,
        updatedAt: time,
      });
    }
    return c.json({ success: true });
  });

  app.put('/api/v1/users/update/pendingRedeem', async (c) => {
    // Only a literal true switches this on; any other value, or none, switches it off.
    memberOf(c).pendingRedeem = (await c.req.json()).pendingRedeem === true;
    return c.json({ success: true });
  });
}
