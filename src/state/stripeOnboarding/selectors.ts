import type { RootState } from '../types';

/** Undefined until the status is known. */
export const selectIsOnboardedOnStripe = (state: RootState, countryCode: string): boolean | undefined =>
  state.stripeOnboarding[countryCode]?.isOnboarded;

/** Also true before the first check has begun. */
export const selectIsCheckingStripeStatus = (state: RootState, countryCode: string): boolean =>
  state.stripeOnboarding[countryCode]?.isCheckingStatus ?? true;
