import { bcp47LanguageCodes } from '@/i18n/bcp47LanguageCodes';
import '@/platform/displayNames';
import { countriesObj, getCountryCode } from '@/state/countries';

import { listingCountryCode } from '../listing/listingCountry';

/** `lookup` is enough, since the language codes are exact. The default matcher takes seconds on phones. */
const nameOptions = { type: 'region', localeMatcher: 'lookup' } as const;

function nameIn(language: string, code: string): string | undefined {
  try {
    return new Intl.DisplayNames([language], nameOptions).of(code);
  } catch {
    return undefined;
  }
}

const namesByCode = new Map<string, readonly (string | undefined)[]>();

/** The names of a country in every language that the phone knows. Cached, since a phone needs some time for each. */
function namesInAllLanguages(code: string): readonly (string | undefined)[] {
  const languages = () => Intl.DisplayNames.supportedLocalesOf(bcp47LanguageCodes);
  const names = namesByCode.get(code) ?? languages().map((language) => nameIn(language, code));
  namesByCode.set(code, names);
  return names;
}

/** The listing's country as the server names it, if the app does not know that country. */
const unknownCountry = (country?: string) => (country && !getCountryCode(country) ? country : undefined);

/** The name of a listing's country in the viewer's language. */
export function countryNameOf(country: string | undefined, language: string): string {
  const code = listingCountryCode(country);
  return unknownCountry(country) ?? nameIn(language, code) ?? countriesObj[code]?.name ?? code;
}

/** Whether the country in an address, written in any language, is that of the listing. */
export function isSameCountry(country: string | undefined, addressCountry: string): boolean {
  const unknown = unknownCountry(country);
  if (unknown) return addressCountry === unknown;
  const code = listingCountryCode(country);
  return getCountryCode(addressCountry) === code || namesInAllLanguages(code).includes(addressCountry);
}
