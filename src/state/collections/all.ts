/*
 * Reduces collection actions to one table by id, for the viewer's own collections and those of
 * other members alike. Whole records go in through withRecords and given fields through patched,
 * while changes that depend on the present value go through changed, which skips ids that are not
 * in the table. Each reorder stores the former order beside the entries so that a refusal can undo
 * it. A log-out empties the table.
 */
import { LOG_OUT } from '../auth/actionTypes';
import type { CollectionItemRecord, CollectionRecord } from '../records/collection';
import { patched, withRecords } from '../records/entityTable';
import { withId, withoutId } from '../records/idSet';
import { idsOf } from '../records/pagedIds';
import { getEntry } from '../getEntry';
import type { EntityTable } from '../shapes';
import type { CollectionsAction } from './actions';
import * as types from './actionTypes';

/** What the app itself adds to a collection. */
interface AppFields {
  deleting: { isLoading: boolean; error: boolean };
  /** The order to go back to if the server refuses a new one. */
  previousOrderOfItems: CollectionItemRecord[];
  itemsMarkedForDeletion: string[];
}

type CollectionTable = EntityTable<CollectionRecord & AppFields>;
/** What the app knows of a collection. The entries in a collection are of the type `CollectionItemRecord`. */
export type StoredCollection = CollectionTable[string];

const noCollections: CollectionTable = {};

/** Takes the place of a deleted collection, for screens that still show it. */
const deletedCollection: StoredCollection = {
  name: '',
  description: '',
  tags: [],
  items: [],
  followers: [],
  likes: [],
};

/** Changes a collection, if it is known. */
function changed(
  table: CollectionTable,
  id: string,
  change: (collection: StoredCollection) => StoredCollection,
): CollectionTable {
  // For an unknown id the same table comes back, so a late reply, for instance after a log-out,
  // does not create a collection with only a few fields.
  const collection = getEntry(table, id);
  return collection ? patched(table, id, change(collection)) : table;
}

/**
 * A missing list counts as empty, because a record may come without its entries.
 */
export const itemsWithout = (items: CollectionItemRecord[] = [], ids: readonly string[]): CollectionItemRecord[] =>
  items.filter(({ _id }) => !ids.includes(_id));

/**
 * List and count are written together, and the count is the length of the new list.
 */
const followedBy = (followers: string[]): StoredCollection => ({ followers, followersCount: followers.length });
const likedBy = (likes: string[]): StoredCollection => ({ likes, likesCount: likes.length });

/** Every collection that the app has seen, by its long id. */
export function all(state = noCollections, action: CollectionsAction): CollectionTable {
  switch (action.type) {
    case types.RECEIVED_COLLECTIONS_USER:
    case types.RECEIVED_COLLECTIONS_VIEWER:
      return withRecords(state, action.data);
    case types.RECEIVED_COLLECTIONS_VIEWER_SINGLE:
    case types.RECEIVED_COLLECTIONS_USER_SINGLE:
      return withRecords(state, [action.data]);
    case types.CREATED_NEW_COLLECTION:
      return withRecords(state, [action.collection]);
    case types.UPDATED_COLLECTION:
      return patched(state, action._id, { [action.category]: action.value });
    case types.EDIT_COLLECTION_COMPLETE:
      return patched(state, action._id, action.collection);

    case types.RECEIVED_COLLECTION_ITEMS:
      // Replaces the entries, so those removed on another phone go away. Unlike changed, patched
      // also accepts an id that is not in the table yet, so entries may arrive before their
      // collection's record.
      return patched(state, action._id, { items: action.data });
    case types.SAVED_COLLECTION_ITEM:
      // The former version is taken out first: saving an entry again moves it to the end instead
      // of listing it twice.
      return changed(state, action._id, ({ items }) => ({
        items: [...itemsWithout(items, [action.item._id]), action.item],
      }));
    case types.REMOVED_COLLECTION_ITEM:
      // A cover named by the server wins. Without one, the cover is cleared if it belonged to the
      // removed entry, and otherwise stays.
      return changed(state, action._id, ({ items, image }) => ({
        items: itemsWithout(items, [action.collectionItemID]),
        image: action.image ?? (action.isCoverImage ? undefined : image),
      }));
    case types.DELETED_COLLECTION_ITEMS:
      return changed(state, action.collectionID, (collection) => {
        const items = itemsWithout(collection.items, action.itemsMarkedForDeletion);
        // A collection that has become empty gets null as its cover, unless the server names one.
        // With entries 1 and 2, deleting 1 keeps the cover and deleting both clears it.
        const cover = items.length > 0 ? collection.image : null;
        return { items, itemsMarkedForDeletion: [], image: action.updatedCoverImage ?? cover };
      });

    case types.REORDERING_COLLECTION_ITEMS:
      // The new order shows at once, before the server has answered.
      return changed(state, action.collectionID, ({ items = [] }) => ({
        items: action.updatedItems,
        previousOrderOfItems: items,
      }));
    case types.ERROR_REORDERING_COLLECTION_ITEMS:
      // Without a stored order there is nothing to go back to, and the entries stay as they are.
      return changed(state, action.collectionID, ({ items, previousOrderOfItems }) => ({
        items: previousOrderOfItems ?? items,
      }));
    case types.INITIALIZE_COLLECTION_ITEMS_ORDER: {
      // For example, the order b, a and the stored entries a, b, c give b, a, c.
      const { collectionID, orderedCollectionItems: ordered } = action;
      // Entries that were saved meanwhile are missing from this order, and come last.
      return changed(state, collectionID, ({ items }) => ({
        items: [...ordered, ...itemsWithout(items, idsOf(ordered))],
      }));
    }

    case types.FOLLOW_COLLECTIONS:
      return changed(state, action.collectionID, ({ followers }) => followedBy(withId(followers, action.viewerID)));
    case types.UNFOLLOW_COLLECTIONS:
      return changed(state, action.collectionID, ({ followers }) => followedBy(withoutId(followers, action.viewerID)));
    case types.LIKE_COLLECTIONS:
      return changed(state, action.collectionID, ({ likes }) => likedBy(withId(likes, action.viewerID)));
    case types.UNLIKE_COLLECTIONS:
      return changed(state, action.collectionID, ({ likes }) => likedBy(withoutId(likes, action.viewerID)));

    case types.DELETING_COLLECTION:
      return patched(state, action._id, { deleting: { isLoading: true, error: false } });
    case types.DELETED_COLLECTION:
      // Overwrites the record instead of merging, so its `_id` and `slugId` are gone: a link's
      // short id no longer finds it, and selectIsCollectionRead turns false.
      return { ...state, [action._id]: deletedCollection };
    case types.ERROR_DELETING_COLLECTION:
      return patched(state, action._id, { deleting: { isLoading: false, error: true } });

    case LOG_OUT:
      return noCollections;
    default:
      return state;
  }
}
