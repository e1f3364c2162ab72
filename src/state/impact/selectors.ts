import type { RootState } from '../types';

export const selectImpactCreditsFetched = (state: RootState): boolean => state.impact.impactCreditsFetched;
