import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { api, useQueryReviewsQuery } from './queries';

const listingsOf = (user: string) => ({
  types: 'sales',
  limit: 100,
  skip: 0,
  lean: true,
  user,
  ascending: false,
});

/** All that one member sells. Whoever asks for it in the same words shares the answer. */
export const useListingsOf = (user: string) => useQueryReviewsQuery(listingsOf(user));

/** The viewer sells something else now than what their store shows. */
export const refreshOwnListings = (): AppThunk => (dispatch, getState) => {
  const now = { forceRefetch: true, subscribe: false };
  const id = selectViewerId(getState());
  if (id) void dispatch(api.endpoints.queryReviews.initiate(listingsOf(id), now));
};
