/*
 * Reads the loading flag from the `profile` part of the root state.
 */
import type { RootState } from '../types';

export const selectShowReferralLinkLoading = (state: RootState): boolean => state.profile.showReferralLinkLoading;
