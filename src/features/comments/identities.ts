import type { BrandRecord } from '@/state/records/brand';
import { referencedId } from '@/state/records/reference';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { ReviewEntry } from '@/state/reviews/all';
import type { UserEntry } from '@/state/users/all';

/** The member or business in whose name a comment is written. */
export type Identity = UserEntry | RestaurantRecord | BrandRecord;

export const isMemberIdentity = (identity: Identity): identity is UserEntry => 'username' in identity;

/** The viewer, and the restaurant or brand that the review is about if the viewer belongs to it. */
export function getIdentities(viewer: UserEntry, { type, restaurant, brand }: ReviewEntry): Identity[] {
  const business = type === 'dish' ? restaurant : type === 'product' ? brand : undefined;
  const isOwn = viewer.businesses?.includes(referencedId(business?.business) ?? '');
  return business && isOwn ? [viewer, business] : [viewer];
}
