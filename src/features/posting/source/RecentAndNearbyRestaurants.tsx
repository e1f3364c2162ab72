import { useAppSelector } from '@/state/hooks';

import type { ChooseRestaurant } from './chooseRestaurant';
import { NearbyRestaurants } from './NearbyRestaurants';
import { RecentlyReviewedRestaurants } from './RecentlyReviewedRestaurants';
import { recentRestaurants, selectOwnReviews } from './recentSources';

/** Suggests restaurants before anything is typed: those that the member reviewed last, and those nearby. */
export function RecentAndNearbyRestaurants({ chooseRestaurant }: { chooseRestaurant: ChooseRestaurant }) {
  const ownReviews = useAppSelector(selectOwnReviews);
  const recent = recentRestaurants(
    useAppSelector(({ reviews }) => reviews.all),
    ownReviews,
  );
  const isPositionDenied = useAppSelector(({ location }) => location.position.denied);
  return (
    <>
      {recent.length > 0 && <RecentlyReviewedRestaurants chooseRestaurant={chooseRestaurant} restaurants={recent} />}
      {!isPositionDenied && <NearbyRestaurants chooseRestaurant={chooseRestaurant} />}
    </>
  );
}
