import { weakMapMemoize } from '@reduxjs/toolkit';

import type { CollectionItemRecord, SavedEntityType } from '../records/collection';
import { entriesOf } from '../records/entityTable';
import { referencedId } from '../records/reference';
import { ownEntry } from '../ownEntry';
import type { RootState } from '../types';
import type { CollectionEntry } from './all';

const noCollection: CollectionEntry = {};
const noEntries: CollectionItemRecord[] = [];
const noCollections: CollectionEntry[] = [];

/** Links carry eight digits, which a number has when its leading zeros are put back. */
const idsBySlugId = weakMapMemoize(
  (all: RootState['collections']['all']) =>
    new Map(Object.values(all).map(({ _id, slugId }) => [String(slugId).padStart(8, '0'), _id])),
);

/** By its id or by the short id of a link. */
export const selectCollection = ({ collections: { all } }: RootState, id: string): CollectionEntry =>
  ownEntry(all, (id.length === 8 && idsBySlugId(all).get(id)) || id) ?? noCollection;

export const selectViewerCollections = ({ collections }: RootState): CollectionEntry[] =>
  entriesOf(collections.all, collections.index.items);

export const selectUserCollections = ({ collections }: RootState, username: string): CollectionEntry[] => {
  const ids = ownEntry(collections.user, username)?.items;
  return ids ? entriesOf(collections.all, ids) : noCollections;
};

const filledIn = weakMapMemoize(
  (items: readonly CollectionItemRecord[], known: RootState['collectionItems']['all']) =>
    items.map((item) => ownEntry(known, item._id) ?? item),
);

/** A collection's entries in their order, with what they hold as far as it was read. */
export const selectCollectionEntries = (state: RootState, id: string): CollectionItemRecord[] => {
  const { items } = selectCollection(state, id);
  return items ? filledIn(items, state.collectionItems.all) : noEntries;
};

const entriesByEntity = weakMapMemoize((saved: readonly CollectionItemRecord[]) => {
  const entries = new Map<string, CollectionItemRecord[]>();
  // A collection that was read by itself has brought its entries once more.
  for (const entry of new Map(saved.map((one) => [one._id, one])).values()) {
    const key = `${entry.type}/${referencedId(entry[entry.type])}`;
    entries.set(key, [...(entries.get(key) ?? []), entry]);
  }
  return entries;
});

/** The viewer's entries that hold this dish, restaurant, brand or product: one for each of their collections. */
export const selectSavedEntries = (
  { collections }: RootState,
  type: SavedEntityType,
  entityId: string,
): CollectionItemRecord[] =>
  entriesByEntity(collections.index.collectionItems).get(`${type}/${entityId}`) ?? noEntries;

export const selectIsSaved = (state: RootState, type: SavedEntityType, entityId: string): boolean =>
  selectSavedEntries(state, type, entityId).length > 0;
