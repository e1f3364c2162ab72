import { createHash } from 'node:crypto';

const digest = (name: string) => createHash('sha256').update(name).digest('hex');

/** The 24-digit id of a record; the same name gives the same id in every sandbox. */
export const idOf = (name: string): string => digest(name).slice(0, 24);

/** Consecutive ids for many records of one kind. Far faster than hashing a name for each. */
export function idsOf(kind: string): () => string {
  const beginning = digest(kind).slice(0, 18);
  let made = 0x10_0000;
  return () => beginning + (made += 1).toString(16);
}

/** The 8-digit id at the end of shared links. */
export const slugIdOf = (name: string): string =>
  String(10_000_000 + (parseInt(digest(name).slice(24, 32), 16) % 90_000_000));
