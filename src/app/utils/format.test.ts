/*
 * These tests pin the texts and numbers shown to people: prices, scores, durations, dates,
 * distances and opening hours. Inputs at the borders of a range matter most, since the functions
 * choose their wording or unit by thresholds.
 */
import dayjs from 'dayjs';
import 'dayjs/locale/fr';

import {
  convertDistanceInMToKm,
  convertPriceToDollar,
  distanceBetweenTwoPoints,
  distanceByCountry,
  formatArticleDate,
  formatDate,
  handleFriendlinessScore,
  hoursArrayIntoText,
  secondsToHMS,
  thousandsSeparator,
} from './format';

// A price level is rounded before the lookup: 4.4 becomes 4 and gives "$$$$", while 5 and 0 fall
// outside the list and give nothing.
test.each([
  [
    [0, 999, -1234, '1234567', 1234.5678, undefined].map(thousandsSeparator),
    ['0', '999', '-1,234', '1,234,567', '1,234.5,678', '0'],
  ],
  [[1, 1.8, 4.4, 5, 0, '1'].map(convertPriceToDollar), ['$', '$$', '$$$$', '', '', '']],
  [[999, 1000, 1234].map(convertDistanceInMToKm), [999, 1, 1.23]],
  [[75, 3725, 59.2, 0].map(secondsToHMS), ['1:15', '1:2:05', '0:60', '0:00']],
  [[0, 32.9, 33, 67].map(handleFriendlinessScore), ['unfriendly', 'unfriendly', 'friendly', 'very friendly']],
  [[-1, '50', undefined, NaN].map(handleFriendlinessScore), Array(4).fill('no veg rating')],
])('formatted values: %j should be %j', (result, expected) => {
  expect(result).toEqual(expected);
});

test('articles have an English date, everything else a relative time in the app’s language', () => {
  dayjs.locale('fr');
  expect(formatArticleDate(new Date(2024, 7, 5))).toBe('5 Aug 2024');
  expect(formatDate(new Date(Date.now() - 3 * 3600_000).toISOString())).toBe('il y a 3 heures');
  // A time in the future is capped at the present, so it never reads as "in an hour".
  expect(formatDate(Date.now() + 3600_000)).toBe('il y a quelques secondes');
  // The locale is global to dayjs, so it is set back for whatever runs later.
  dayjs.locale('en');
});

test('the distance between two points is in metres', () => {
  const metres = (lat1: number, lng1: number, lat2: number, lng2: number) =>
    distanceBetweenTwoPoints({ lat1, lng1, lat2, lng2 });
  expect(metres(1.2847, 103.8318, 1.2847, 103.8318)).toBe(0);
  // The negative precision allows 50 metres of difference here and 500 in the next line.
  expect(metres(0, 10, 0, 11)).toBeCloseTo(111_190, -2);
  expect(metres(48.8566, 2.3522, 51.5074, -0.1278)).toBeCloseTo(343_600, -3);
});

// Above 100 metres the step is 5, so 432 becomes 430. In the US, 40 metres are about 0.025 miles,
// raised to 0.1, but 10 metres fall below 0.01 miles and are shown in feet.
test.each([
  ['SG', 87.4, '87 m'],
  ['SG', 432, '430 m'],
  ['SG', 1234, '1.2 km'],
  ['GB', 5000, '3.1 mi'],
  ['US', 40, '0.1 mi'],
  ['US', 10, '33 ft'],
])('in %s, %d metres are shown as %s', (countryCode, distanceInMeters, text) => {
  expect(distanceByCountry({ distanceInMeters, countryCode })).toBe(text);
});

test('opening hours run from Monday to Sunday', () => {
  expect(hoursArrayIntoText(undefined)).toBeUndefined();
  const sunday = [30, 1230];
  const monday = [1100, 1500, 1800, 2200];
  // The list starts with Sunday and has no seventh entry, so Saturday is empty rather than
  // "closed".
  expect(hoursArrayIntoText([sunday, monday, [null], [], [0, 1200], [930, 2400]])).toEqual([
    ['Mon', '11am - 3pm,6pm - 10pm'],
    ['Tue', 'closed'],
    ['Wed', 'closed'],
    ['Thu', '12 midnight - 12 noon'],
    ['Fri', '930am - 12 midnight'],
    ['Sat', ''],
    ['Sun', '1230am - 1230pm'],
  ]);
});
