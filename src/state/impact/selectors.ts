import type { RootState } from '../types';

export const selectImpactCreditsFetched = (state: RootState): boolean => state.impact.impactCreditsFetched;

/** In US dollars. After a log-out the state keeps those of the last member, who may come back. */
export const selectImpactCredits = ({ impact, users }: RootState): number =>
  users.viewer._id ? impact.impactCredits : 0;
