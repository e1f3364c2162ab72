import { LOG_OUT } from '../auth/actionTypes';
import type { CollectionItemRecord, CollectionRecord } from '../records/collection';
import { withNewIds } from '../records/pagedIds';
import type { CollectionsAction } from './actions';
import * as types from './actionTypes';
import { itemsWithout } from './all';

interface ViewerCollections {
  items: string[];
  /** The short ids that links have. */
  slugIdArr: number[];
  /** What the viewer has saved: every entry of every one of their collections. */
  collectionItems: CollectionItemRecord[];
  isLoading: boolean;
  error: boolean;
  /** Whether all of the viewer's collections have been read. */
  isRead?: boolean;
  fetched?: boolean;
  /** Whether the latest change of entries has reached the server. */
  saved?: boolean;
  /** The collection in which an entry is being saved. */
  collectionID?: string;
  /** The collection that was read last, of any owner. */
  fetchedCollectionId?: string;
}

const noCollections: ViewerCollections = {
  items: [],
  slugIdArr: [],
  collectionItems: [],
  isLoading: false,
  error: false,
};

const started = { isLoading: true, error: false };
const succeeded = { isLoading: false, error: false };
const failed = { isLoading: false, error: true };

const slugIdsOf = (collections: readonly CollectionRecord[]): number[] =>
  collections.flatMap(({ slugId }) => slugId ?? []);

/** Replaces a collection's entries with those that were just read: some may have been removed on another phone. */
const withEntriesOf = (
  { collectionItems }: ViewerCollections,
  id: string,
  entries?: readonly CollectionItemRecord[],
): CollectionItemRecord[] =>
  entries ? [...collectionItems.filter(({ collectionID }) => collectionID !== id), ...entries] : collectionItems;

/** The viewer's own collections, and how the latest request about any collection went. */
export function index(state = noCollections, action: CollectionsAction): ViewerCollections {
  switch (action.type) {
    case types.REMOVING_COLLECTION_ITEM:
    case types.FETCHING_COLLECTION_ITEMS:
    case types.FETCHING_COLLECTIONS_VIEWER_SINGLE:
    case types.FETCHING_COLLECTIONS_USER_SINGLE:
    case types.FETCHING_COLLECTIONS_VIEWER:
      return { ...state, ...started };
    case types.ERROR_REMOVING_COLLECTION_ITEM:
    case types.ERROR_FETCHING_COLLECTION_ITEMS:
    case types.ERROR_FETCHING_COLLECTIONS_VIEWER:
    case types.ERROR_FETCHING_COLLECTIONS_VIEWER_SINGLE:
    case types.ERROR_FETCHING_COLLECTIONS_USER_SINGLE:
      return { ...state, ...failed };
    case types.RECEIVED_COLLECTION_ITEMS: {
      const isOwn = state.items.includes(action._id);
      return {
        ...state,
        ...succeeded,
        collectionItems: isOwn ? withEntriesOf(state, action._id, action.data) : state.collectionItems,
      };
    }

    case types.RECEIVED_COLLECTIONS_USER_SINGLE:
      // The collection's entries were requested at the same time, and loading ends only with their answer.
      return { ...state, fetchedCollectionId: action.data._id };
    case types.RECEIVED_COLLECTIONS_VIEWER_SINGLE:
      return {
        ...state,
        ...succeeded,
        fetched: true,
        fetchedCollectionId: action.data._id,
        items: withNewIds(state.items, [action.data]),
        slugIdArr: [...state.slugIdArr, ...slugIdsOf([action.data])],
        collectionItems: withEntriesOf(state, action.data._id, action.data.items),
      };
    case types.RECEIVED_COLLECTIONS_VIEWER:
      // Replaces the whole list: collections may have been deleted on another phone.
      return {
        ...state,
        isLoading: false,
        isRead: true,
        items: withNewIds([], action.data),
        slugIdArr: slugIdsOf(action.data),
        collectionItems: action.data.flatMap(({ items }) => items ?? []),
      };

    case types.CREATED_NEW_COLLECTION:
      return {
        ...state,
        items: withNewIds(state.items, [action.collection]),
        slugIdArr: [...state.slugIdArr, ...slugIdsOf([action.collection])],
      };
    case types.DELETED_COLLECTION:
      return {
        ...state,
        items: state.items.filter((id) => id !== action._id),
        slugIdArr: state.slugIdArr.filter((slugId) => slugId !== action.slugId),
        collectionItems: state.collectionItems.filter(({ collectionID }) => collectionID !== action._id),
      };

    case types.SAVING_COLLECTION_ITEM:
    case types.CREATING_NEW_COLLECTION:
      return { ...state, ...started, saved: false, collectionID: action.collectionID ?? state.collectionID };
    case types.SAVED_COLLECTION_ITEM:
      return {
        ...state,
        ...succeeded,
        saved: true,
        collectionItems: [...itemsWithout(state.collectionItems, [action.item._id]), action.item],
      };
    case types.REMOVED_COLLECTION_ITEM:
      return {
        ...state,
        ...succeeded,
        collectionItems: itemsWithout(state.collectionItems, [action.collectionItemID]),
      };
    case types.DELETING_COLLECTION_ITEMS:
      return { ...state, ...started, saved: false };
    case types.DELETED_COLLECTION_ITEMS:
      return {
        ...state,
        ...succeeded,
        saved: true,
        collectionItems: itemsWithout(state.collectionItems, action.itemsMarkedForDeletion),
      };
    case types.ERROR_SAVING_COLLECTION_ITEM:
    case types.ERROR_DELETING_COLLECTION_ITEMS:
      return { ...state, ...failed, saved: false };
    case types.REORDERED_COLLECTION_ITEMS:
      return { ...state, ...succeeded, saved: true };

    case LOG_OUT:
      return noCollections;
    default:
      return state;
  }
}
