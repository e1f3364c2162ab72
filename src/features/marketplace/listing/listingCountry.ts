import { getCountryCode } from '@/state/countries';

/** Used when the country of a listing is unknown: its payment needs one. */
const FALLBACK = 'US';

export const listingCountryCode = (country?: string): string => getCountryCode(country) ?? FALLBACK;
