import type { BrandRecord } from './brand';
import type { DishRecord } from './dish';
import type { PictureRecord, PictureReference } from './image';
import type { ProductRecord } from './product';
import type { Reference } from './reference';
import type { RestaurantRecord } from './restaurant';
import type { MemberRecord } from './user';

/** What can be saved to a collection. */
interface SavedEntities {
  dish: DishRecord;
  restaurant: RestaurantRecord;
  brand: BrandRecord;
  product: ProductRecord;
}

export type SavedEntityType = keyof SavedEntities;

/**
 * One entry of a collection. What was saved is in the field of its type: as an id in lists of collections, as a record
 * in the entries of one collection.
 */
export type CollectionItemRecord = {
  _id: string;
  collectionID: string;
  type: SavedEntityType;
  /** Written by the owner. */
  note?: string;
} & { [Type in SavedEntityType]?: Reference<SavedEntities[Type]> };

export interface CollectionRecord {
  _id: string;
  /** Eight digits, for shared links. */
  slugId?: number;
  name: string;
  normalizedName?: string;
  description?: string;
  tags?: string[];
  /** A new collection has only the owner's id. */
  user?: Pick<MemberRecord, '_id'> & Partial<MemberRecord>;
  /** The picture of the first thing that was saved. */
  image?: PictureRecord | null;
  items?: CollectionItemRecord[];
  /** Ids of members. */
  followers?: string[];
  followersCount?: number;
  likes?: string[];
  likesCount?: number;
  lastManagedAt?: string;
}

/** A collection as it appears in the lists to explore. */
export interface ExploreListRecord {
  id: string;
  userId: string;
  name: string;
  /** Ids of its entries. */
  collectionItems?: string[];
  /** The app adds the owner's name and pictures of the first entries. */
  username?: string;
  images?: PictureReference[];
}
