import { countriesObj } from '@/state/countries';
import type { ViewerRecord } from '@/state/records/user';
import type { GetState } from '@/state/types';

/** The name of a country as posts hold it: the maps service has its own name for some. */
const nameOf = (code = '') => countriesObj[code]?.google || countriesObj[code]?.name;

/** The country of a new post: where the phone is, else where its member is at home. */
export function getCountryName(getState: GetState, { homeCountryCode }: Partial<ViewerRecord> = {}): string {
  const { country } = getState().location;
  return nameOf(country?.countryCode) || nameOf(homeCountryCode) || '';
}
