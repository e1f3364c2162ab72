import { distanceBetweenTwoPoints } from '@/app/utils/format';

import type { RootState } from '../types';
import { selectViewer } from '../users/selectors';

/** The preferred charity that an invited member starts with, and how it was chosen. */
interface PreferredPartner {
  partnerId?: string;
  partnerSource?: 'db' | 'mostSupported' | 'location';
}

type Rated = [partnerId: string, rating: number];

/** The partner with the highest rating. If ratings are equal or unknown (`NaN`), the last one wins. */
const highestRated = (rated: Rated[]): string | undefined =>
  rated.reduce<Rated | undefined>((best, next) => (best && best[1] > next[1] ? best : next), undefined)?.[0];

/** The partner that the viewer has chosen, or else the one to which they gave most, or else the nearest. */
export function getPreferredPartner(state: RootState): PreferredPartner {
  const { preferredPartner, latitude = NaN, longitude = NaN } = selectViewer(state);
  if (preferredPartner) return { partnerId: preferredPartner, partnerSource: 'db' };

  const given = new Map<string, number>();
  for (const { partnerId, amount, status } of state.redemptions.redeemed.items) {
    if (status !== 'pending') given.set(partnerId, (given.get(partnerId) ?? 0) + amount);
  }
  const mostSupported = highestRated([...given]);
  if (mostSupported) return { partnerId: mostSupported, partnerSource: 'mostSupported' };

  const nearest = highestRated(
    Object.values(state.partners.all).map(({ _id, coordinates }) => {
      const point = { lat2: coordinates?.latitude ?? NaN, lng2: coordinates?.longitude ?? NaN };
      return [_id, -distanceBetweenTwoPoints({ lat1: latitude, lng1: longitude, ...point })];
    }),
  );
  return nearest ? { partnerId: nearest, partnerSource: 'location' } : {};
}
