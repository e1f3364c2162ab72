import type { RootState } from '../types';

/** Undefined while it is unknown. */
export const selectIsOnboardedOnStripe = (state: RootState, countryCode: string): boolean | undefined =>
  state.stripeOnboarding[countryCode]?.isOnboarded;

export const selectIsCheckingStripeStatus = (state: RootState, countryCode: string): boolean =>
  state.stripeOnboarding[countryCode]?.isCheckingStatus ?? true;
