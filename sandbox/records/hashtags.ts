import { getTagsFromText } from '@/app/utils/text';

import { idOf } from '../world/ids';
import type { Review } from '../world/rows/posts';
import type { World } from '../world/World';
import { pictureOf } from './common';

/** What a post can be found by: the hashtags of its text and its sustainability labels. */
export const tagsOf = ({ text, sustainabilityLabels }: Review): string[] => [
  ...new Set([...getTagsFromText(text), ...sustainabilityLabels.map((label) => label.toLowerCase())]),
];

/** Counts the posts of these types that have a tag. Without `types`, posts of all types count. */
export function countTags({ reviews }: World, types: readonly string[] = []): (name: string) => number {
  const counts = new Map<string, number>();
  for (const review of reviews) {
    if (review.status === 'deleted' || (types.length > 0 && !types.includes(review.type))) continue;
    for (const tag of tagsOf(review)) counts.set(tag, (counts.get(tag) ?? 0) + 1);
  }
  return (name) => counts.get(name) ?? 0;
}

/** A tag exists as soon as somebody writes it; only some have a picture. */
export function hashtagRecord({ hashtags }: World, name: string, countOf: (name: string) => number) {
  const row = hashtags.find((hashtag) => hashtag.name === name);
  return { id: row?._id ?? idOf(`hashtag/${name}`), name, count: countOf(name), image: pictureOf(row?.image) };
}
