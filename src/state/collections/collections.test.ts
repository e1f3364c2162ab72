/*
 * Sends collection actions through a whole store, because one action often changes several slices,
 * and then checks selectors and raw state together. stateAfter first receives Soups as the
 * viewer's collection, so each state begins with collection c and its entries 1 and 2. The tests
 * fix the rules for covers, saved entries, unknown ids, drafts and the lists of other members.
 */
import type { CollectionItemRecord, CollectionRecord } from '../records/collection';
import { makeStore } from '../store';
import type { CollectionsAction } from './actions';
import { selectCollection, selectSavedEntries } from './selectors';

/**
 * The id also names the dish: entry 1 holds "dish 1", the id by which selectSavedEntries finds it.
 */
const entry = (id: string): CollectionItemRecord => ({ _id: id, collectionID: 'c', type: 'dish', dish: `dish ${id}` });
const soups: CollectionRecord = {
  _id: 'c',
  slugId: 12345678,
  name: 'Soups',
  image: { _id: 'cover' },
  items: [entry('1'), entry('2')],
};

function stateAfter(...actions: CollectionsAction[]) {
  const store = makeStore();
  store.dispatch({ type: 'RECEIVED_COLLECTIONS_VIEWER', data: [soups] } satisfies CollectionsAction);
  actions.forEach(store.dispatch);
  return store.getState();
}

test.each<[outcome: string, deleted: string[], newCover: { _id: string } | undefined, cover: unknown]>([
  ['keeps its cover if others are left', ['1'], undefined, { _id: 'cover' }],
  ['takes the cover that the server names', ['1'], { _id: 'new' }, { _id: 'new' }],
  ['has no cover if none are left', ['1', '2'], undefined, null],
])('after entries are deleted, a collection %s', (_, itemsMarkedForDeletion, updatedCoverImage, cover) => {
  const deletion = { itemsMarkedForDeletion, updatedCoverImage, collectionID: 'c' };
  const state = stateAfter({ type: 'DELETED_COLLECTION_ITEMS', ...deletion });
  expect(selectCollection(state, 'c').image).toEqual(cover);
  // Each row deletes entry 1, so its dish must also vanish from the saved entries, which are kept
  // in `index` and not in the table checked above.
  expect(selectSavedEntries(state, 'dish', 'dish 1')).toEqual([]);
});

// The first removal carries neither field, so the cover stays. In the last one both are set, and
// the named picture wins over clearing.
test.each([
  [{}, { _id: 'cover' }],
  [{ isCoverImage: true }, undefined],
  [{ isCoverImage: true, image: { _id: 'new' } }, { _id: 'new' }],
])('after an entry is removed with %j, the cover is %j', (removal, cover) => {
  const state = stateAfter({ type: 'REMOVED_COLLECTION_ITEM', _id: 'c', collectionItemID: '2', ...removal });
  expect(selectCollection(state, 'c').image).toEqual(cover);
});

test('reading collections again creates no duplicates, and a log-out clears the saved items', () => {
  const again: CollectionsAction = { type: 'RECEIVED_COLLECTIONS_VIEWER', data: [soups] };
  const alone: CollectionsAction = { type: 'RECEIVED_COLLECTIONS_VIEWER_SINGLE', data: soups };
  // stateAfter has already received Soups, so this is a second reading, and a duplicate would show
  // up as two equal entries.
  expect(selectSavedEntries(stateAfter(alone), 'dish', 'dish 1')).toEqual([entry('1')]);
  const state = stateAfter(again, { type: 'CREATED_NEW_COLLECTION', collection: { _id: 'd', name: 'Cakes' } });
  // Collection d has no slugId, so slugIdArr gets no element for it.
  expect(state.collections.index).toMatchObject({ items: ['c', 'd'], slugIdArr: [12345678] });
  expect(selectSavedEntries(state, 'dish', 'dish 1')).toEqual([entry('1')]);

  const loggedOut = stateAfter({ type: 'LOG_OUT' });
  expect(selectSavedEntries(loggedOut, 'dish', 'dish 1')).toEqual([]);
  // An unknown id gives an empty object and not undefined, so callers can read its fields without
  // a check.
  expect(selectCollection(loggedOut, 'c')).toEqual({});
});

test('a collection that was deleted on another phone disappears with the next answer', () => {
  // Creating a collection adds it to the index, but a full answer replaces the index, so only the
  // collections in that answer remain.
  const state = stateAfter(
    { type: 'CREATED_NEW_COLLECTION', collection: { _id: 'old', name: 'Deleted elsewhere' } },
    { type: 'RECEIVED_COLLECTIONS_VIEWER', data: [soups] },
  );
  expect(state.collections.index.items).toEqual(['c']);
});

test('actions about an unknown collection do not create it', () => {
  const about = { collectionID: 'unknown', viewerID: 'v' };
  // Patching without a check would leave a stub here that has only likes or followers.
  const state = stateAfter(
    { type: 'UNFOLLOW_COLLECTIONS', ...about },
    { type: 'LIKE_COLLECTIONS', ...about },
    { type: 'ERROR_REORDERING_COLLECTION_ITEMS', ...about },
  );
  expect(Object.keys(state.collections.all)).toEqual(['c']);
});

test('typed changes stay in the draft of their collection, even after a log-out, until editing is cancelled', () => {
  const note = (text: string): CollectionsAction => ({
    ...{ type: 'UPDATE_COLLECTION_ITEM', collectionID: 'c', _id: '1' },
    note: text,
  });
  // The order matters: the error is set first so that the later change of the name can clear it.
  // Both notes belong to entry 1, so the second replaces the first. Collection d is left in the
  // middle of a save.
  const writing: CollectionsAction[] = [
    { type: 'RECEIVED_COLLECTION_ITEMS', _id: 'c', data: [entry('1')] },
    { type: 'UPDATE_COLLECTION_FIELD', _id: 'c', category: 'errors', value: { updating: 'No' } },
    note('Hot'),
    note('Hot!'),
    { type: 'UPDATE_COLLECTION_FIELD', _id: 'c', category: 'name', value: 'Hot soups' },
    { type: 'UPDATE_COLLECTION_FIELD', _id: 'd', category: 'loading', value: true },
  ];
  const { collections, collectionItems } = stateAfter(...writing, { type: 'LOG_OUT' });
  // The log-out turns `loading` of d from true to false, and sets it to false for c, which had
  // none.
  expect(collections.edit).toEqual({
    c: { name: 'Hot soups', notes: { 1: 'Hot!' }, errors: {}, loading: false },
    d: { loading: false, errors: {} },
  });
  // The typed note is not written to the entry's own record.
  expect(collectionItems.all['1']?.note).toBeUndefined();
  const { edit } = stateAfter(...writing, { type: 'CANCEL_EDIT_COLLECTION', _id: 'c' }).collections;
  expect(Object.keys(edit)).toEqual(['d']);
});

test('an item removed on another phone no longer counts as saved after its collection is read', () => {
  // Dish 1 is saved at the start of each run, so false means that the given actions removed it.
  const isSaved = (...actions: CollectionsAction[]) =>
    selectSavedEntries(stateAfter(...actions), 'dish', 'dish 1').length === 1;
  const alone: CollectionsAction = {
    type: 'RECEIVED_COLLECTIONS_VIEWER_SINGLE',
    data: { ...soups, items: [entry('2')] },
  };
  const entries: CollectionsAction = { type: 'RECEIVED_COLLECTION_ITEMS', _id: 'c', data: [entry('2')] };
  // An answer about d says nothing of c, so dish 1 must still count as saved.
  const others: CollectionsAction = { type: 'RECEIVED_COLLECTION_ITEMS', _id: 'd', data: [] };
  expect([isSaved(alone), isSaved(entries), isSaved(others)]).toEqual([false, false, true]);
});

test('another member’s collections stay while they are read again, and when that fails', () => {
  const { collections } = stateAfter(
    { type: 'RECEIVED_COLLECTIONS_USER', _id: 'maya', data: [soups] },
    { type: 'FETCHING_COLLECTIONS_USER', _id: 'maya' },
    { type: 'ERROR_FETCHING_COLLECTIONS_USER', _id: 'maya' },
  );
  // The ids survive because neither the fetching nor the failing patch mentions `items`.
  expect(collections.user.maya).toMatchObject({ items: ['c'], error: true });
});
