import { FAB } from '@/components/FAB';
import { ROUTE_NAMES } from '@/navigation/routes';
import { services } from '@/services/services';
import type { RestaurantRecord } from '@/state/records/restaurant';

import { useBeginReview } from '../frame/useBeginReview';

/** Begins a review of one of the restaurant's dishes, which is chosen in the next step. */
export function ReviewADishInRestaurantButton({ restaurant }: { restaurant: RestaurantRecord | undefined }) {
  const beginReview = useBeginReview('restaurant');
  const press = () =>
    beginReview({
      prepare: services.reviews.prepareReviewFlowForDishReview({ dish: { restaurant } }),
      step: { screen: ROUTE_NAMES.STEP_2_SELECT_ITEM },
    });
  return <FAB accessibilityLabel="start a dish review" disabled={!restaurant} onPress={press} />;
}
