import { useQueryReviewsQuery } from './queries';

/** All that one member sells. Whoever asks for it in the same words shares the answer. */
export const useListingsOf = (user: string) =>
  useQueryReviewsQuery({ types: 'sales', limit: 100, skip: 0, lean: true, user, ascending: false });
