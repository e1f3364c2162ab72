import type { RestaurantRecord } from '@/state/records/restaurant';

/** How vegan-friendly members find a restaurant, in percent; -1 if nobody has voted. */
export function calculateFriendliness({ friendliness }: Pick<RestaurantRecord, 'friendliness'>): number {
  if (!friendliness) return -1;
  const { not, quite, very } = friendliness;
  const votes = not + quite + very;
  return votes === 0 ? -1 : ((quite * 0.5 + very) / votes) * 100;
}
