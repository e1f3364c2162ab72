import type { CollectionItemRecord, CollectionRecord, SavedEntityType } from '@/state/records/collection';

import type { Row } from '../world/Table';
import type { Person } from '../world/rows/people';
import type { Collection, CollectionItem } from '../world/rows/posts';
import type { World } from '../world/World';
import { normalized, pictureOf } from './common';
import { brandRecord, productRecord } from './goods';
import { isBlocked, personCard } from './people';
import { dishRecord, restaurantRecord } from './places';

/** The common fields of everything that can be saved. */
interface Savable extends Row {
  name: string;
  image?: string;
}

export function savedEntity(world: World, type: SavedEntityType, id: string): Savable | undefined {
  const tables = { dish: world.dishes, restaurant: world.restaurants, brand: world.brands, product: world.products };
  return tables[type]?.get(id);
}

/** An entry as lists of collections have it: with the id of the saved record. */
export const entryRecord = ({ _id: collectionID }: Collection, entry: CollectionItem): CollectionItemRecord => {
  const { _id, type, entity, note } = entry;
  return { _id, collectionID, type, note, [type]: entity };
};

/** An entry with the whole saved record, if that still exists. */
export function wholeEntryRecord(
  world: World,
  collection: Collection,
  entry: CollectionItem,
): CollectionItemRecord | undefined {
  const { type, entity: id } = entry;
  const dish = type === 'dish' && world.dishes.get(id);
  const restaurant = type === 'restaurant' && world.restaurants.get(id);
  const brand = type === 'brand' && world.brands.get(id);
  const product = type === 'product' && world.products.get(id);
  const whole =
    (dish && dishRecord(world, dish)) ||
    (restaurant && restaurantRecord(world, restaurant)) ||
    // Without `productsCount`, as in lists of brands.
    (brand && { ...brandRecord(world, brand), productsCount: undefined }) ||
    (product && productRecord(world, product));
  return whole ? { ...entryRecord(collection, entry), [type]: whole } : undefined;
}

/** A collection as this viewer sees it: without followers and likes of members whom they have blocked. */
export function collectionRecord(world: World, row: Collection, viewer?: Person): CollectionRecord {
  const owner = world.people.get(row.user);
  const admirers = (list: 'followedCollections' | 'likedCollections') =>
    world.people
      .filter((person) => person[list].includes(row._id) && !isBlocked(viewer, person._id))
      .map(({ _id }) => _id);
  const followers = admirers('followedCollections');
  const likes = admirers('likedCollections');
  return {
    ...row,
    slugId: Number(row.slugId),
    normalizedName: normalized(row.name),
    user: owner && personCard(owner),
    image: row.image ? pictureOf(row.image) : null,
    items: row.items.map((entry) => entryRecord(row, entry)),
    followers,
    followersCount: followers.length,
    likes,
    likesCount: likes.length,
  };
}
