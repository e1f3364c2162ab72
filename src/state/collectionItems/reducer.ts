import type { CollectionItemRecord } from '../records/collection';

interface CollectionItemsState {
  all: Record<string, CollectionItemRecord>;
  index: Record<string, { isLoading: boolean; items: string[]; error: boolean; fetched?: boolean }>;
  edit: Record<string, CollectionItemRecord>;
}

const initialState: CollectionItemsState = { all: {}, index: {}, edit: {} };

export const collectionItemsReducer = (state = initialState): CollectionItemsState => state;
