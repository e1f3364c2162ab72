import type { CountryRecord } from '@/state/records/location';

/** Listed among the countries, for members who choose none. */
export const anywhere: CountryRecord = { code: '', name: 'Anywhere' };
