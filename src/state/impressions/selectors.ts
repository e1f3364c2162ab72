/*
 * Hands out the waiting impressions themselves; `CLEAR_IMPRESSIONS` removes them by identity, so
 * copies would match nothing.
 */
import type { RootState } from '../types';
import type { Impression } from './reducer';

export const selectImpressions = (state: RootState): Impression[] => state.impressions.impressions;
