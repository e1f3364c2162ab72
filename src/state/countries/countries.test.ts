/*
 * Checks the country table's size and order, and that both spellings of a name give its code while
 * a name that is no country gives undefined.
 */
import { countriesArr, countriesObj, countryNameToCode, getCountryCode } from '.';

test('the table has 250 countries, in alphabetical order', () => {
  expect(countriesArr).toHaveLength(250);
  // Two rows with the same code would merge into one key here, so 250 keys prove the codes unique.
  expect(Object.keys(countriesObj)).toHaveLength(250);
  expect(Object.keys(countryNameToCode)).toHaveLength(250);
  const names = countriesArr.map(({ name }) => name);
  expect(names).toEqual([...names].sort());
  expect(countriesArr.filter(({ google }) => google)).toHaveLength(14);
  expect(countriesObj.XK?.name).toBe('Kosovo');
  expect(countriesObj.AN).toBeUndefined();
});

test.each([
  ['Czech Republic', 'CZ'],
  ['Czechia', 'CZ'],
  ['PS', 'PS'],
  ['Singapore', 'SG'],
  ['Atlantis', undefined],
  ['constructor', undefined],
  [undefined, undefined],
])('the code of the country "%s" is %s', (name, code) => {
  expect(getCountryCode(name)).toBe(code);
});
