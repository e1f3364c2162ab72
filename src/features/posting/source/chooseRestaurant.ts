import type { RestaurantRecord } from '@/state/records/restaurant';
import { events } from '@/tracking/vocabulary';

const { selectNearByRestaurant, selectRecentRestaurant, selectSearchRestaurant } = events.action.specific.post;

/** How the restaurant was found, with what analytics calls that. */
export const waysToRestaurant = {
  search: selectSearchRestaurant,
  recent: selectRecentRestaurant,
  nearby: selectNearByRestaurant,
};

export type ChooseRestaurant = (restaurant: Partial<RestaurantRecord>, way: keyof typeof waysToRestaurant) => void;
