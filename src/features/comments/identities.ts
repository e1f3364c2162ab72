import type { BrandRecord } from '@/state/records/brand';
import { referencedId } from '@/state/records/reference';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { ReviewEntry } from '@/state/reviews/all';
import type { UserEntry } from '@/state/users/all';

/** The member or business in whose name a comment is written. */
export type Identity = UserEntry | RestaurantRecord | BrandRecord;

export const isMemberIdentity = (identity: Identity): identity is UserEntry => 'username' in identity;

/** The viewer, and if they belong to the reviewed restaurant or brand, also that business. */
export function getIdentities(viewer: UserEntry, { type, restaurant, brand }: ReviewEntry): Identity[] {
  const reviewed = type === 'dish' ? restaurant : type === 'product' ? brand : undefined;
  const isOwn = viewer.businesses?.includes(referencedId(reviewed?.business) ?? '');
  return reviewed && isOwn ? [viewer, reviewed] : [viewer];
}
