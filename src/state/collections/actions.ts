import type { LOG_OUT } from '../auth/actionTypes';
import type { CollectionItemRecord, CollectionRecord, ExploreListRecord } from '../records/collection';
import type { PictureRecord, PictureReference } from '../records/image';

/** Unsaved changes of the owner. All other fields come from the record, which another phone may change, too. */
export interface CollectionDraft extends Partial<Pick<CollectionRecord, 'name' | 'description' | 'tags'>> {
  /** The notes on the entries, by the ids of the entries. */
  notes?: Record<string, string | undefined>;
  /** Undefined until the first save. True during a save, false after one that has failed or was ended by a log-out. */
  loading?: boolean;
  errors?: { updating?: string };
}

type FieldChange<Fields> = { [Name in keyof Fields]-?: { category: Name; value: Fields[Name] } }[keyof Fields];

/** The viewer follows or likes a collection, or no longer does. */
interface ByViewer {
  collectionID: string;
  viewerID: string;
}

export type CollectionsAction =
  | { type: typeof LOG_OUT }
  | { type: 'FETCHING_COLLECTIONS_VIEWER' | 'ERROR_FETCHING_COLLECTIONS_VIEWER' }
  | { type: 'RECEIVED_COLLECTIONS_VIEWER'; data: CollectionRecord[] }
  | {
      type:
        | 'FETCHING_COLLECTIONS_VIEWER_SINGLE'
        | 'ERROR_FETCHING_COLLECTIONS_VIEWER_SINGLE'
        | 'FETCHING_COLLECTIONS_USER_SINGLE'
        | 'ERROR_FETCHING_COLLECTIONS_USER_SINGLE';
      _id?: string;
    }
  /** `_id`: the owner's id, when it is known. */
  | {
      type: 'RECEIVED_COLLECTIONS_VIEWER_SINGLE' | 'RECEIVED_COLLECTIONS_USER_SINGLE';
      data: CollectionRecord;
      _id?: string;
    }
  /** `_id`: the owner's user name. */
  | { type: 'FETCHING_COLLECTIONS_USER' | 'ERROR_FETCHING_COLLECTIONS_USER'; _id: string }
  | { type: 'RECEIVED_COLLECTIONS_USER'; data: CollectionRecord[]; _id: string }
  | { type: 'FETCHING_COLLECTION_ITEMS' | 'ERROR_FETCHING_COLLECTION_ITEMS'; _id: string }
  | { type: 'RECEIVED_COLLECTION_ITEMS'; data: CollectionItemRecord[]; _id: string }
  | { type: 'FETCHING_EXPLORE_LISTS' | 'ERROR_FETCHING_EXPLORE_LISTS' }
  | { type: 'RECEIVED_EXPLORE_LISTS'; data: ExploreListRecord[] }
  | { type: 'RECEIVED_EXPLORE_LIST_IMAGE'; list: string; image: PictureReference }
  | { type: 'RECEIVED_EXPLORE_LIST_USER'; list: string; username: string }
  | { type: 'SAVING_COLLECTION_ITEM' | 'ERROR_SAVING_COLLECTION_ITEM'; collectionID?: string }
  | { type: 'SAVED_COLLECTION_ITEM'; _id: string; item: CollectionItemRecord }
  | { type: 'CREATING_NEW_COLLECTION'; collectionID?: string }
  | { type: 'CREATED_NEW_COLLECTION'; collection: CollectionRecord }
  | { type: 'REMOVING_COLLECTION_ITEM' | 'ERROR_REMOVING_COLLECTION_ITEM' }
  | {
      type: 'REMOVED_COLLECTION_ITEM';
      _id: string;
      collectionItemID: string;
      /** The new cover, if the server names one. */
      image?: PictureRecord;
      /** Whether the cover belonged to the removed entry. */
      isCoverImage?: boolean;
    }
  | ({ type: 'FOLLOW_COLLECTIONS' | 'UNFOLLOW_COLLECTIONS' | 'LIKE_COLLECTIONS' | 'UNLIKE_COLLECTIONS' } & ByViewer)
  | { type: 'DELETING_COLLECTION' | 'ERROR_DELETING_COLLECTION'; _id: string }
  | { type: 'DELETED_COLLECTION'; _id: string; slugId?: number }
  | { type: 'DELETING_COLLECTION_ITEMS' | 'ERROR_DELETING_COLLECTION_ITEMS' }
  | {
      type: 'DELETED_COLLECTION_ITEMS';
      collectionID: string;
      itemsMarkedForDeletion: string[];
      updatedCoverImage?: PictureRecord;
    }
  | {
      type: 'REORDERING_COLLECTION_ITEMS' | 'REORDERED_COLLECTION_ITEMS';
      collectionID: string;
      updatedItems: CollectionItemRecord[];
      viewerID?: string;
    }
  | { type: 'ERROR_REORDERING_COLLECTION_ITEMS'; collectionID: string }
  | {
      type: 'INITIALIZE_COLLECTION_ITEMS_ORDER';
      collectionID: string;
      orderedCollectionItems: CollectionItemRecord[];
      /** The ids of all entries, also of those whose dish or product is gone. */
      order: string[];
    }
  | ({ type: 'UPDATED_COLLECTION'; _id: string } & FieldChange<CollectionRecord>)
  | ({ type: 'UPDATE_COLLECTION_FIELD'; _id: string } & FieldChange<CollectionDraft>)
  | { type: 'UPDATE_COLLECTION_ITEM'; collectionID: string; _id: string; note?: string }
  | { type: 'CANCEL_EDIT_COLLECTION'; _id: string }
  | { type: 'EDIT_COLLECTION_COMPLETE'; _id: string; collection: Partial<CollectionRecord> }
  | { type: 'EDIT_COLLECTION_ITEM_COMPLETE'; _id: string; item: Partial<CollectionItemRecord> };
