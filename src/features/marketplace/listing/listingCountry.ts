import { getCountryCode } from '@/state/countries';

/** Where a listing counts as being when nobody can tell: its payment needs some country. */
const FALLBACK = 'US';

export const listingCountryCode = (country?: string): string => getCountryCode(country) ?? FALLBACK;
