/*
 * Combines the records from `all` and the viewer's lists from `index` with three slices defined
 * here: other members' lists, drafts and the explore tab. Members' lists hold only ids, so an
 * answer with their collections must reach both `user` and `all`, where selectors look the records
 * up. Drafts are kept apart from the records, so a fresh answer does not overwrite what the owner
 * is typing.
 */
import { combineReducers } from '@reduxjs/toolkit';

import { LOG_OUT } from '../auth/actionTypes';
import type { ExploreListRecord } from '../records/collection';
import { patched } from '../records/entityTable';
import { withId } from '../records/idSet';
import { idsOf } from '../records/pagedIds';
import { getEntry } from '../getEntry';
import type { IdList } from '../shapes';
import type { CollectionDraft, CollectionsAction } from './actions';
import * as types from './actionTypes';
import { all } from './all';
import { index } from './viewerCollections';

type ListsByOwner = Record<string, IdList & { fetched?: boolean }>;

const noLists: ListsByOwner = {};

/**
 * Other members' collections, by user name. A collection that was opened by itself is listed under its owner's id
 * instead.
 */
function user(state = noLists, action: CollectionsAction): ListsByOwner {
  const received = (items: string[]): ListsByOwner[string] => ({
    isLoading: false,
    error: false,
    fetched: true,
    items,
  });
  switch (action.type) {
    case types.FETCHING_COLLECTIONS_USER:
      return patched(state, action._id, { isLoading: true, error: false, fetched: false });
    case types.RECEIVED_COLLECTIONS_USER:
      return patched(state, action._id, received(idsOf(action.data)));
    case types.RECEIVED_COLLECTIONS_USER_SINGLE:
      // Without the owner's id there is no key to list the collection under, though its record
      // still goes into `all`.
      if (!action._id) return state;
      // Builds on the ids already listed, since an answer about one collection says nothing of the
      // owner's others.
      return patched(state, action._id, received(withId(getEntry(state, action._id)?.items, action.data._id)));
    case types.ERROR_FETCHING_COLLECTIONS_USER:
      return patched(state, action._id, { isLoading: false, error: true });
    default:
      return state;
  }
}

type Drafts = Record<string, CollectionDraft>;

const noDrafts: Drafts = {};

/** Unsaved changes of the viewer's collections, by collection id, until they are saved or discarded. */
function edit(state = noDrafts, action: CollectionsAction): Drafts {
  switch (action.type) {
    case types.UPDATE_COLLECTION_FIELD:
      // `errors` comes first, so a change of another field clears the old error, while a change of
      // `errors` itself overrides the empty object: the value { updating: "No" } is stored as it
      // is.
      return patched(state, action._id, { errors: {}, [action.category]: action.value });
    case types.UPDATE_COLLECTION_ITEM: {
      const { collectionID, _id, note } = action;
      // The patch replaces `notes` as a whole, so the notes on other entries must be copied along.
      // For the first note there is nothing to copy, and spreading undefined adds nothing.
      return patched(state, collectionID, { notes: { ...getEntry(state, collectionID)?.notes, [_id]: note } });
    }
    case types.CANCEL_EDIT_COLLECTION:
    case types.DELETED_COLLECTION: {
      const { [action._id]: ended, ...others } = state;
      // Returns the same state if there was no draft, so that nothing counts as changed.
      return ended ? others : state;
    }
    case LOG_OUT:
      // Ends the saves, but keeps the drafts for the member's next log-in.
      return Object.fromEntries(Object.entries(state).map(([id, draft]) => [id, { ...draft, loading: false }]));
    default:
      return state;
  }
}

/** The lists on the explore tab, by id, and beside them the two flags of the request for them. */
type ExploreState = { isLoading: boolean; error: boolean } & Record<string, ExploreListRecord | boolean>;

const nothingToExplore: ExploreState = { isLoading: false, error: false };

function explore(state = nothingToExplore, action: CollectionsAction): ExploreState {
  const changed = (id: string, change: (list: ExploreListRecord) => Partial<ExploreListRecord>): ExploreState => {
    const list = getEntry(state, id);
    // An id could also lead to one of the two flags, so only an object is treated as a list. An
    // unknown id leaves the state as it is.
    return typeof list === 'object' ? { ...state, [id]: { ...list, ...change(list) } } : state;
  };
  switch (action.type) {
    case types.FETCHING_EXPLORE_LISTS:
      return { ...state, isLoading: true, error: false };
    case types.RECEIVED_EXPLORE_LISTS: {
      // A list that is received again replaces its former record, and one that is not known yet
      // ignores pictures and user names. Both must therefore be sent after the lists.
      const lists = Object.fromEntries(action.data.map((list) => [list.id, list]));
      return { ...state, ...lists, isLoading: false, error: false };
    }
    case types.ERROR_FETCHING_EXPLORE_LISTS:
      return { ...state, isLoading: false, error: true };
    case types.RECEIVED_EXPLORE_LIST_IMAGE:
      // Pictures arrive one by one and are added in the order of their arrival.
      return changed(action.list, ({ images = [] }) => ({ images: [...images, action.image] }));
    case types.RECEIVED_EXPLORE_LIST_USER:
      return changed(action.list, () => ({ username: action.username }));
    default:
      return state;
  }
}

export const collectionsReducer = combineReducers({ all, index, user, edit, explore });
