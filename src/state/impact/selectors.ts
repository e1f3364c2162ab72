import type { RootState } from '../types';

export const selectImpactCreditsFetched = (state: RootState): boolean => state.impact.impactCreditsFetched;

/** In US dollars. After a log-out the state still has those of its last member, for their return. */
export const selectImpactCredits = ({ impact, users }: RootState): number =>
  users.viewer._id ? impact.impactCredits : 0;
