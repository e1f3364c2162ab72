import type { RootState } from '../types';

/** The currency in which the viewer sees prices. */
export const selectCurrency = (state: RootState): string => state.currencyCode.currencyCode || 'USD';
