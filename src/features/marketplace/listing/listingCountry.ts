import { getCountryCode } from '@/state/countries';

/** Used when the country of a listing is unknown, since a payment needs a country. */
const FALLBACK = 'US';

export const listingCountryCode = (country?: string): string => getCountryCode(country) ?? FALLBACK;
