import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

import { config } from '../config';
import { imperialSystemCountries } from '../constants/regions';

dayjs.extend(relativeTime);

type DateLike = string | number | Date;

const { priceRange, vegFriendliness } = config.lists;

/** "1,234,567"; "0" if there is no value. */
export const thousandsSeparator = (value: number | string | null | undefined): string =>
  String(value || 0).replace(/\B(?=(?:\d{3})+(?!\d))/g, ',');

/** "$" to "$$$$", or nothing for an unknown price level. The level is an average of votes, so it may be a fraction. */
export const convertPriceToDollar = (level: unknown): string =>
  typeof level === 'number' ? (priceRange[Math.round(level) - 1] ?? '') : '';

/** In words, how friendly a restaurant is to vegetarians. The score is a percentage. */
export function handleFriendlinessScore(score: unknown): string {
  if (typeof score !== 'number' || !(score >= 0)) return 'no veg rating';
  const [unfriendly, friendly, veryFriendly] = vegFriendliness;
  if (score < 33) return unfriendly;
  return score < 67 ? friendly : veryFriendly;
}

/** "5 Mar 2024", in English in every language of the app. */
export const formatArticleDate = (date: DateLike): string => dayjs(date).locale('en').format('D MMM YYYY');

/** "3 hours ago", in the app's language; never "in a minute", even if the clocks differ. */
export const formatDate = (date: DateLike, now = Date.now()): string =>
  dayjs(Math.min(dayjs(date).valueOf(), now)).from(now);

/** "1:15" or "1:2:05". */
export function secondsToHMS(seconds: number): string {
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor((seconds % 3600) / 60);
  const rest = String(Math.ceil(seconds % 60)).padStart(2, '0');
  return `${hours > 0 ? `${hours}:` : ''}${minutes}:${rest}`;
}

/** A degree is 60 nautical miles, of 1.1515 miles each. */
const METRES_PER_DEGREE = 60 * 1.1515 * 1.609344 * 1000;
const MILES_PER_KILOMETRE = 0.621371;
const FEET_PER_MILE = 5280;

interface TwoPoints {
  lat1: number;
  lng1: number;
  lat2: number;
  lng2: number;
}

interface DistanceInCountry {
  distanceInMeters: number;
  countryCode: string;
}

const toRadians = (degrees: number): number => (Math.PI * degrees) / 180;

const toKilometres = (metres: number): number => Math.round(metres / 10) / 100;

/** In metres; `NaN` if a coordinate is missing. */
export function distanceBetweenTwoPoints({ lat1, lng1, lat2, lng2 }: TwoPoints): number {
  // Because of rounding errors, the formula below may give a few centimetres.
  if (lat1 === lat2 && lng1 === lng2) return 0;
  const [latitude1, latitude2, turn] = [toRadians(lat1), toRadians(lat2), toRadians(lng1 - lng2)];
  const cosine = Math.sin(latitude1) * Math.sin(latitude2) + Math.cos(latitude1) * Math.cos(latitude2) * Math.cos(turn);
  const degrees = (Math.acos(Math.min(cosine, 1)) * 180) / Math.PI;
  return degrees * METRES_PER_DEGREE;
}

/** A number without a unit: kilometres from 1000 metres on, metres below. */
export const convertDistanceInMToKm = (metres: number): number => (metres >= 1000 ? toKilometres(metres) : metres);

/** "2.4 km" or "350 m"; "1.5 mi" or "40 ft" in countries that use miles. */
export function distanceByCountry({ distanceInMeters, countryCode }: DistanceInCountry): string {
  const kilometres = toKilometres(distanceInMeters);
  if (imperialSystemCountries.includes(countryCode)) {
    const miles = kilometres * MILES_PER_KILOMETRE;
    return miles >= 0.01 ? `${Math.max(miles, 0.1).toFixed(1)} mi` : `${Math.round(miles * FEET_PER_MILE)} ft`;
  }
  if (distanceInMeters >= 1000) return `${kilometres.toFixed(1)} km`;
  const step = distanceInMeters <= 100 ? 1 : 5;
  return `${Math.round(distanceInMeters / step) * step} m`;
}

/** Opening and closing times in turn, as numbers: 930 is 09:30. A closed day begins with null. */
export type DayHours = readonly (number | null)[];

function timeText(time: number): string {
  if (time === 1200) return '12 noon';
  if (time % 2400 === 0) return '12 midnight';
  const hour = Math.floor(time / 100) % 24;
  const minutes = time % 100;
  return `${hour % 12 || 12}${minutes ? String(minutes).padStart(2, '0') : ''}${hour < 12 ? 'am' : 'pm'}`;
}

function dayText(day: DayHours | null | undefined): string {
  if (!day) return '';
  const times = day[0] === null ? [] : day.flatMap((time) => (time === null ? [] : timeText(time)));
  const spans = times.flatMap((_, index) => (index % 2 ? [] : times.slice(index, index + 2).join(' - ')));
  return spans.join(',') || 'closed';
}

/** The opening hours of each day as text. `hours` begins with Sunday, the result with Monday. */
export function hoursArrayIntoText(
  hours: readonly (DayHours | null | undefined)[] | null | undefined,
): [day: string, hours: string][] | undefined {
  if (!hours) return undefined;
  const week = config.days.map((name, index): [string, string] => [name, dayText(hours[index])]);
  return [...week.slice(1), ...week.slice(0, 1)];
}
