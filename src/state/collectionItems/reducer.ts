import { combineReducers } from '@reduxjs/toolkit';

import type { CollectionsAction } from '../collections/actions';
import * as types from '../collections/actionTypes';
import type { CollectionItemRecord } from '../records/collection';
import { patched, withRecords } from '../records/entityTable';
import { idsOf, withNewIds } from '../records/pagedIds';
import { getEntry } from '../getEntry';
import type { IdList } from '../shapes';

type ItemTable = Record<string, CollectionItemRecord>;

const noItems: ItemTable = {};

const withoutEntries = (table: ItemTable, ids: readonly string[]): ItemTable =>
  Object.fromEntries(Object.entries(table).filter(([id]) => !ids.includes(id)));

/** The entries of collections, each with the whole record of what it holds. */
function all(state = noItems, action: CollectionsAction): ItemTable {
  switch (action.type) {
    case types.RECEIVED_COLLECTION_ITEMS:
      return action.data.length > 0 ? withRecords(state, action.data) : state;
    case types.SAVED_COLLECTION_ITEM:
      return withRecords(state, [action.item]);
    case types.EDIT_COLLECTION_ITEM_COMPLETE:
      return patched(state, action._id, action.item);
    // An entry removed by REMOVED_COLLECTION_ITEM stays in this table, but `index` no longer lists it.
    case types.DELETED_COLLECTION_ITEMS:
      return withoutEntries(state, action.itemsMarkedForDeletion);
    default:
      return state;
  }
}

interface Contents extends IdList {
  fetched?: boolean;
  /** The ids of the entries, in the owner's order. They include entries whose dish or product is gone. */
  order?: string[];
}

type ListsByCollection = Record<string, Contents>;

const noLists: ListsByCollection = {};

/** Changes the entries of a collection that was opened. Nothing is known of the entries of all others. */
function changed(
  state: ListsByCollection,
  id: string,
  change: (contents: Contents & { items: string[] }) => Partial<Contents>,
): ListsByCollection {
  const contents = getEntry(state, id);
  return contents?.items ? patched(state, id, change({ ...contents, items: contents.items })) : state;
}

/** The ids of the entries in each collection that was opened. */
function index(state = noLists, action: CollectionsAction): ListsByCollection {
  const without = (id: string, gone: readonly string[]) =>
    changed(state, id, ({ items, order }) => ({
      items: items.filter((item) => !gone.includes(item)),
      order: order?.filter((item) => !gone.includes(item)),
    }));
  switch (action.type) {
    case types.FETCHING_COLLECTION_ITEMS:
      return patched(state, action._id, { isLoading: true, error: false, fetched: false });
    case types.RECEIVED_COLLECTION_ITEMS:
      return patched(state, action._id, {
        isLoading: false,
        items: withNewIds([], action.data),
        error: false,
        fetched: true,
      });
    case types.ERROR_FETCHING_COLLECTION_ITEMS:
      return patched(state, action._id, { isLoading: false, error: true });
    case types.INITIALIZE_COLLECTION_ITEMS_ORDER:
      return patched(state, action.collectionID, { order: action.order });
    case types.REORDERED_COLLECTION_ITEMS:
      return changed(state, action.collectionID, ({ order = [] }) => ({
        order: [...new Set([...idsOf(action.updatedItems), ...order])],
      }));
    case types.SAVED_COLLECTION_ITEM:
      return changed(state, action._id, ({ items, order = items }) => ({
        items: withNewIds(items, [action.item]),
        order: withNewIds(order, [action.item]),
      }));
    case types.REMOVED_COLLECTION_ITEM:
      return without(action._id, [action.collectionItemID]);
    case types.DELETED_COLLECTION_ITEMS:
      return without(action.collectionID, action.itemsMarkedForDeletion);
    default:
      return state;
  }
}

export const collectionItemsReducer = combineReducers({ all, index });
