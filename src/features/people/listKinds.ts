/*
 * Names the five kinds of things a member can follow and ties each to the type of its records. The
 * tuple gives the tabs their order at run time and is also the source of the `ListKind` union.
 */
import type { BrandRecord } from '@/state/records/brand';
import type { CollectionRecord } from '@/state/records/collection';
import type { HashtagRecord } from '@/state/records/hashtag';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { UserRecord } from '@/state/records/user';

export const TYPE_PEOPLE = 'people';
export const TYPE_HASHTAGS = 'hashtags';
export const TYPE_COLLECTIONS = 'collections';
export const TYPE_BRANDS = 'brands';
export const TYPE_RESTAURANTS = 'restaurants';

/** What a member can follow, in the order of the tabs. */
export const listKinds = [TYPE_PEOPLE, TYPE_HASHTAGS, TYPE_COLLECTIONS, TYPE_BRANDS, TYPE_RESTAURANTS] as const;

export type ListKind = (typeof listKinds)[number];

/**
 * The keys must stay equal to the strings in `listKinds`, or looking up a record type by
 * `ListKind` no longer compiles.
 */
export interface Followed {
  people: UserRecord;
  hashtags: HashtagRecord;
  collections: CollectionRecord;
  brands: BrandRecord;
  restaurants: RestaurantRecord;
}
