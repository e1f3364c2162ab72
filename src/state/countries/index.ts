import type { CountryRecord } from '../records/location';
import { countryRows } from './rows';

type Lookup<Value> = Readonly<Partial<Record<string, Value>>>;

/** Without a prototype: a name from outside may be "constructor", and must not find anything. */
const lookup = <Value>(entries: [key: string, value: Value][]): Lookup<Value> =>
  Object.assign(Object.create(null), Object.fromEntries(entries));

/** Every country and territory, by name from A to Z. */
export const countriesArr: readonly CountryRecord[] = countryRows.map(([code, name, google]) =>
  google ? { code, name, google } : { code, name },
);

/** Countries by ISO 3166 alpha-2 code. */
export const countriesObj = lookup(countriesArr.map((country) => [country.code, country]));

/** Codes by plain name. For the name in a record, use `getCountryCode`: it may be that of the maps service. */
export const countryNameToCode = lookup(countriesArr.map(({ code, name }) => [name, code]));

const googleNameToCode = lookup(countriesArr.map(({ code, name, google }) => [google ?? name, code]));

/** The code of a country as places, posts and listings name it: either plainly or as the maps service does. */
export const getCountryCode = (name: string | null | undefined): string | undefined =>
  countryNameToCode[name ?? ''] ?? googleNameToCode[name ?? ''];
