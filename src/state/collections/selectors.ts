import { weakMapMemoize } from '@reduxjs/toolkit';

import type { CollectionItemRecord, SavedEntityType } from '../records/collection';
import { entriesOf } from '../records/entityTable';
import { referencedId, referencedRecord } from '../records/reference';
import { getEntry } from '../getEntry';
import type { RootState } from '../types';
import type { CollectionDraft } from './actions';
import type { StoredCollection } from './all';

const noCollection: StoredCollection = {};
const noEntries: CollectionItemRecord[] = [];
const noCollections: StoredCollection[] = [];

/** Links have short ids of eight digits. In records these are numbers, which have lost their leading zeros. */
const idsBySlugId = weakMapMemoize(
  (all: RootState['collections']['all']) =>
    new Map(Object.values(all).map(({ _id, slugId }) => [String(slugId).padStart(8, '0'), _id])),
);

/** Finds a collection by its id or by the short id of a link. */
export function selectCollection({ collections: { all } }: RootState, id: string): StoredCollection {
  const longId = id.length === 8 ? idsBySlugId(all).get(id) : undefined;
  return getEntry(all, longId ?? id) ?? noCollection;
}

export const selectViewerCollections = ({ collections }: RootState): StoredCollection[] =>
  entriesOf(collections.all, collections.index.items);

export const selectUserCollections = ({ collections }: RootState, username: string): StoredCollection[] => {
  const ids = getEntry(collections.user, username)?.items;
  return ids ? entriesOf(collections.all, ids) : noCollections;
};

const noIds: string[] = [];
const noDraft: CollectionDraft = {};

/** The unsaved changes of one of the viewer's collections. */
export const selectCollectionDraft = (state: RootState, id: string): CollectionDraft =>
  getEntry(state.collections.edit, id) ?? noDraft;

const inOwnersOrder = weakMapMemoize(
  (items: readonly string[], order: readonly string[], known: RootState['collectionItems']['all']) => {
    const present = new Set(items);
    const orderedIds = new Set([...order, ...items]);
    return [...orderedIds].flatMap((id) => (present.has(id) && getEntry(known, id)) || []);
  },
);

const withoutDeletedContents = weakMapMemoize((entries: readonly CollectionItemRecord[], order: readonly string[]) => {
  const orderedIds = new Set(order);
  return entries.filter((entry) => orderedIds.has(entry._id) && referencedRecord(entry[entry.type]));
});

/** The entries of a collection that was opened. The collection's own record lacks their order and contents. */
const contentsOf = (state: RootState, id: string) =>
  getEntry(state.collectionItems.index, selectCollection(state, id)._id ?? id);

/** The ids of all entries in the owner's order, also of those whose dish or product is gone. */
export const selectCollectionOrder = (state: RootState, id: string): readonly string[] =>
  contentsOf(state, id)?.order ?? noIds;

/** All entries of a collection that was opened; those missing from the owner's order come last. */
export const selectCollectionEntries = (state: RootState, id: string): CollectionItemRecord[] => {
  const items = contentsOf(state, id)?.items;
  return items ? inOwnersOrder(items, selectCollectionOrder(state, id), state.collectionItems.all) : noEntries;
};

/** The entries that a list shows: those in the owner's order whose dish or product still exists. */
export const selectShownEntries = (state: RootState, id: string): CollectionItemRecord[] =>
  withoutDeletedContents(selectCollectionEntries(state, id), selectCollectionOrder(state, id));

/** Whether the collection was opened before, so that it can be shown. */
export const selectIsCollectionRead = (state: RootState, id: string): boolean =>
  Boolean(selectCollection(state, id)._id && contentsOf(state, id)?.order);

const entriesByEntity = weakMapMemoize((saved: readonly CollectionItemRecord[]) => {
  const entries = new Map<string, CollectionItemRecord[]>();
  for (const entry of saved) {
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
): CollectionItemRecord[] => entriesByEntity(collections.index.collectionItems).get(`${type}/${entityId}`) ?? noEntries;

export const selectIsSaved = (state: RootState, type: SavedEntityType, entityId: string): boolean =>
  selectSavedEntries(state, type, entityId).length > 0;
