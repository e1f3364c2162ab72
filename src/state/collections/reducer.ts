import type { CollectionItemRecord, CollectionRecord, ExploreListRecord } from '../records/collection';
import type { Entity } from '../shapes';

interface CollectionList {
  isLoading: boolean;
  items: string[];
  error: boolean;
  fetched?: boolean;
}

interface CollectionsState {
  all: Record<string, Entity<CollectionRecord>>;
  index: CollectionList & {
    slugIdArr: number[];
    collectionItems: CollectionItemRecord[];
    saved?: boolean;
    collectionID?: string;
    fetchedCollectionId?: string;
  };
  user: Record<string, CollectionList>;
  edit: Partial<CollectionRecord> & { updatedItems: string[] };
  explore: { isLoading: boolean; error: boolean } & Record<string, ExploreListRecord | boolean>;
}

const initialState: CollectionsState = {
  all: {},
  index: { items: [], slugIdArr: [], collectionItems: [], isLoading: false, error: false },
  user: {},
  edit: { updatedItems: [] },
  explore: { isLoading: false, error: false },
};

export const collectionsReducer = (state = initialState): CollectionsState => state;
