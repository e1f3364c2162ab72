import { combineReducers } from '@reduxjs/toolkit';

import type { CollectionsAction } from '../collections/actions';
import * as types from '../collections/actionTypes';
import type { CollectionItemRecord } from '../records/collection';
import { patched, withRecords } from '../records/entityTable';
import { withNewIds } from '../records/pagedIds';
import { ownEntry } from '../ownEntry';
import type { IdList } from '../shapes';

type ItemTable = Record<string, CollectionItemRecord>;

const noItems: ItemTable = {};

const withoutEntries = (table: ItemTable, ids: readonly string[]): ItemTable =>
  Object.fromEntries(Object.entries(table).filter(([id]) => !ids.includes(id)));

/** Entries of collections with what they hold, as whole records. */
function all(state = noItems, action: CollectionsAction): ItemTable {
  switch (action.type) {
    case types.RECEIVED_COLLECTION_ITEMS:
      return action.data.length > 0 ? withRecords(state, action.data) : state;
    case types.EDIT_COLLECTION_ITEM_COMPLETE:
      return patched(state, action._id, action.item);
    case types.DELETED_COLLECTION_ITEMS:
      return withoutEntries(state, action.itemsMarkedForDeletion);
    default:
      return state;
  }
}

type ListsByCollection = Record<string, IdList & { fetched?: boolean }>;

const noLists: ListsByCollection = {};

/** The entries of each collection that was opened, as ids. */
function index(state = noLists, action: CollectionsAction): ListsByCollection {
  switch (action.type) {
    case types.FETCHING_COLLECTION_ITEMS:
      return patched(state, action._id, { isLoading: true, items: [], error: false, fetched: false });
    case types.RECEIVED_COLLECTION_ITEMS: {
      // A collection can be asked for by its short id, and then its list has not been emptied before.
      const items = withNewIds(ownEntry(state, action._id)?.items ?? [], action.data);
      return { ...state, [action._id]: { isLoading: false, items, error: false, fetched: true } };
    }
    case types.ERROR_FETCHING_COLLECTION_ITEMS:
      return patched(state, action._id, { isLoading: false, error: true });
    case types.DELETED_COLLECTION_ITEMS: {
      const items = ownEntry(state, action.collectionID)?.items;
      const kept = items?.filter((id) => !action.itemsMarkedForDeletion.includes(id));
      return kept ? patched(state, action.collectionID, { items: kept }) : state;
    }
    default:
      return state;
  }
}

/** The entries of the collection that is being edited. */
function edit(state = noItems, action: CollectionsAction): ItemTable {
  switch (action.type) {
    case types.EDIT_COLLECTION:
      return withRecords(state, action.collectionItems);
    case types.UPDATE_COLLECTION_ITEM:
      return patched(state, action._id, { [action.category]: action.value });
    case types.DELETED_COLLECTION_ITEMS:
      return withoutEntries(state, action.itemsMarkedForDeletion);
    case types.CANCEL_EDIT_COLLECTION:
      return noItems;
    default:
      return state;
  }
}

export const collectionItemsReducer = combineReducers({ all, index, edit });
