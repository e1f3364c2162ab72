import type { CountryRecord } from '@/state/records/location';

/** The choice of no country at all. */
export const anywhere: CountryRecord = { code: '', name: 'Anywhere' };
