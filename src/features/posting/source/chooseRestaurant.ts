import type { RestaurantRecord } from '@/state/records/restaurant';
import { events } from '@/tracking/vocabulary';

const { selectNearByRestaurant, selectRecentRestaurant, selectSearchRestaurant } = events.action.specific.post;

/** The analytics events for choosing a restaurant, by how it was found. */
export const restaurantChoiceEvents = {
  search: selectSearchRestaurant,
  recent: selectRecentRestaurant,
  nearby: selectNearByRestaurant,
};

export type ChooseRestaurant = (
  restaurant: Partial<RestaurantRecord>,
  foundBy: keyof typeof restaurantChoiceEvents,
) => void;
