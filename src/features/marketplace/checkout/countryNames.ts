import { bcp47LanguageCodes } from '@/i18n/bcp47LanguageCodes';
import '@/platform/displayNames';
import { countriesObj, getCountryCode } from '@/state/countries';

import { listingCountryCode } from '../listing/listingCountry';

/** Phones know each language by its name. Looking for the nearest one would take them seconds. */
const byName = { type: 'region', localeMatcher: 'lookup' } as const;

function nameIn(language: string, code: string): string | undefined {
  try {
    return new Intl.DisplayNames([language], byName).of(code);
  } catch {
    return undefined;
  }
}

const namesByCode = new Map<string, readonly (string | undefined)[]>();

/** What a country is called in every language that the phone knows. Looking one up takes phones some milliseconds. */
function namesOf(code: string): readonly (string | undefined)[] {
  const languages = () => Intl.DisplayNames.supportedLocalesOf(bcp47LanguageCodes);
  const names = namesByCode.get(code) ?? languages().map((language) => nameIn(language, code));
  namesByCode.set(code, names);
  return names;
}

/** A country that nobody knows stands there as its listing has it. */
const unknownCountry = (country?: string) => (country && !getCountryCode(country) ? country : undefined);

/** The country of a listing in the reader's words. */
export function countryNameOf(country: string | undefined, language: string): string {
  const code = listingCountryCode(country);
  return unknownCountry(country) ?? nameIn(language, code) ?? countriesObj[code]?.name ?? code;
}

/** Whether an address, written in whatever language, is in the country of a listing. */
export function isInCountryOf(country: string | undefined, written: string): boolean {
  const unknown = unknownCountry(country);
  if (unknown) return written === unknown;
  const code = listingCountryCode(country);
  return getCountryCode(written) === code || namesOf(code).includes(written);
}
