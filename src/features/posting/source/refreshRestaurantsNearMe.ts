import { services } from '@/services/services';
import type { AppThunk } from '@/state/types';

/** Finds out where the phone is, and fetches the restaurants around it. */
export const refreshRestaurantsNearMe = (): AppThunk<Promise<void>> => async (dispatch) => {
  const result = await dispatch(services.location.getPosition());
  if ('position' in result) await dispatch(services.fetchRestaurantsForNewPost(result.position.coords));
};
