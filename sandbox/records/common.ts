import { countriesObj } from '@/state/countries';

import { idOf } from '../world/ids';
import type { Review } from '../world/rows/posts';
import type { World } from '../world/World';

/** As the maps service writes it, which is how posts and places carry it. */
export function countryName(countryCode: string): string {
  const country = countriesObj[countryCode];
  return country?.google ?? country?.name ?? '';
}

/** The form of a name in which it is searched for and put into links. */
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

/** How many reviews there are of a thing, and how good they find it. */
export function scoresOf({ reviews }: World, isAbout: (review: Review) => boolean) {
  const scores = reviews
    .filter((review) => review.status !== 'deleted' && review.type !== 'general' && isAbout(review))
    .map(({ rating }) => rating?.overall ?? 0);
  const sum = scores.reduce((total, score) => total + score, 0);
  return { count: scores.length, average: scores.length ? sum / scores.length : 0 };
}

export const pick = <Row extends object, Key extends keyof Row>(
  row: Row,
  keys: readonly Key[],
): Pick<Row, Key> => Object.fromEntries(keys.map((key) => [key, row[key]])) as Pick<Row, Key>;
