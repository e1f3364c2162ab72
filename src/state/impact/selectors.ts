import type { RootState } from '../types';

export const selectImpactCreditsFetched = (state: RootState): boolean => state.impact.impactCreditsFetched;

/** The viewer's credits, in US dollars. After a log-out, the state keeps the last member's, who may come back. */
export const selectImpactCredits = ({ impact, users }: RootState): number =>
  users.viewer._id ? impact.impactCredits : 0;
