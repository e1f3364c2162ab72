import { services } from '@/services/services';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';

/** Asks a restaurant for more vegan options, unless the viewer has done so already. */
export const pokeRestaurant =
  (restaurantID: string): AppThunk =>
  (dispatch, getState) => {
    const { _id: viewerID, voted = [] } = selectViewer(getState());
    void dispatch(services.restaurants.poke({ restaurantID, viewerID, isPoked: voted.includes(restaurantID) }));
    void sendEvent({ event: 'restaurant_action_restaurant-poke-button-pressed', data: { restaurantId: restaurantID } });
  };
