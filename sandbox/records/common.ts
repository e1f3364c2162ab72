import { countriesObj } from '@/state/countries';

import { idOf } from '../world/ids';
import type { Review } from '../world/rows/posts';
import type { World } from '../world/World';

/** The maps service's name of a country, which posts and places contain. */
export function countryName(countryCode: string): string {
  const country = countriesObj[countryCode];
  return country?.google ?? country?.name ?? '';
}

/** A name without accents and capitals, as searches and links use it. */
export const normalized = (name: string): string =>
  name
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

interface PictureAnswer {
  _id: string;
  path: string;
}

/** A picture's record; one address always has the same id. */
export function pictureOf(path: string): PictureAnswer;
export function pictureOf(path?: string): PictureAnswer | undefined;
export function pictureOf(path?: string) {
  return path ? { _id: idOf(`picture/${path}`), path } : undefined;
}

/** The overall stars of every review of a thing. */
const starsOf = ({ reviews }: World, isAbout: (review: Review) => boolean): number[] =>
  reviews
    .filter((review) => review.status !== 'deleted' && review.type !== 'general' && isAbout(review))
    .map(({ rating }) => rating?.overall ?? 0);

/** The number of reviews of a thing, and their average rating. */
export function scoresOf(world: World, isAbout: (review: Review) => boolean) {
  const stars = starsOf(world, isAbout);
  const sum = stars.reduce((total, score) => total + score, 0);
  return { count: stars.length, average: stars.length ? sum / stars.length : 0 };
}

/** How many reviews give a thing 1, 2, 3, 4 and 5 stars, rounded. */
export function ratingsBreakdown(world: World, isAbout: (review: Review) => boolean) {
  const given = starsOf(world, isAbout).map(Math.round).filter(Boolean);
  const count = (stars: number) => given.filter((one) => one === stars).length;
  return { count: given.length, 1: count(1), 2: count(2), 3: count(3), 4: count(4), 5: count(5) };
}

export const pick = <Row extends object, Key extends keyof Row>(row: Row, keys: readonly Key[]): Pick<Row, Key> =>
  Object.fromEntries(keys.map((key) => [key, row[key]])) as Pick<Row, Key>;
