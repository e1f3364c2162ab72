/*
 * Saves an item in a collection, creates a collection for an item, and removes an entry again.
 * Creating runs in two steps: `makeCollection` yields the id of the new collection, and
 * `saveToCollection` then puts the item in it, just as it does for an existing one. Saving and
 * creating go through `sendOnce` with a key built from their input, and through `make`, which gets
 * a `send` for the request and a `look` that searches the viewer's collections for the result. The
 * state gets a change after it is accepted, and failed requests end in an error action instead of
 * a rejection.
 */
import { Refusal } from '@/api/doubt';
import { http } from '@/api/http';
import { config } from '@/app/config';
import { i18n } from '@/i18n/i18n';
import { device } from '@/platform/device';
import type { CollectionsAction } from '@/state/collections/actions';
import {
  CREATED_NEW_COLLECTION,
  CREATING_NEW_COLLECTION,
  ERROR_REMOVING_COLLECTION_ITEM,
  ERROR_SAVING_COLLECTION_ITEM,
  REMOVED_COLLECTION_ITEM,
  REMOVING_COLLECTION_ITEM,
  SAVED_COLLECTION_ITEM,
  SAVING_COLLECTION_ITEM,
  UPDATED_COLLECTION,
} from '@/state/collections/actionTypes';
import { selectCollection } from '@/state/collections/selectors';
import type { CollectionItemRecord, CollectionRecord, SavedEntityType } from '@/state/records/collection';
import { type Reference, referencedId } from '@/state/records/reference';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { MARKETING_EVENT_NAMES } from '@/tracking/marketingEventNames';
import { categories, events, options, screens } from '@/tracking/vocabulary';

import { noteAcceptedChange } from '../acceptedChanges';
import { make } from '../deed';
import { sendOnce } from '../sending';
import { closeSavingScreens } from './closeSavingScreens';
import { sendEdit } from './editing';
import {
  acceptMissing,
  changeViewerCollection,
  findViewerCollection,
  lacksEntries,
  showAcceptedChange,
} from './changeViewerCollection';
import { memberCollectionsUrl } from './paths';
import { showFailure } from '@/components/flash/showFailure';
import { pictureOf, type SavedEntity, showNotice } from './showNotice';

type Outcome = 'success' | 'failure';

/**
 * The name of the event is screen, category and action joined by underscores, with the outcome
 * behind a hyphen in the last part. Nobody waits for the sending.
 */
function report(action: 'add' | 'create', outcome: Outcome, data: Record<string, unknown>): void {
  const screen = action === 'add' ? screens.addToCollection : screens.createCollection;
  const event = `${events.action.specific.collections[action]}-${options.statuses[outcome]}`;
  void sendEvent({ event: [screen, categories.action, event].join('_'), data });
}

/**
 * Without a collection id, an item and its type, nothing is sent and saving counts as failed.
 */
interface Saving {
  collectionID?: string;
  item?: SavedEntity;
  type?: SavedEntityType;
  /** The name of the collection. */
  name: string;
  /** The collection has no cover yet, and gets the picture of this item. */
  isFirst?: boolean;
  /** The analytics name of the screen from which something is saved. */
  screen?: string;
}

const save =
  ({ collectionID, item, type, name, isFirst, screen }: Saving): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!collectionID || !item || !type) {
      dispatch({ type: ERROR_SAVING_COLLECTION_ITEM, collectionID });
      return false;
    }
    dispatch({ type: SAVING_COLLECTION_ITEM, collectionID });
    // The item's id is filed under its type: a dish with the id d1 gives `type: 'dish'` and `dish:
    // 'd1'`. `isFirst` is left out unless it is true.
    const entry = { collectionID, type, platform: device.os, [type]: item._id, ...(isFirst && { isFirst }) };
    const saving = make({
      about: `${item._id} in ${collectionID}`,
      what: entry,
      async send(): Promise<CollectionItemRecord> {
        const { data } = await http.post(config.api.collectionItems, entry);
        // An answer without `success: true` or without the entry counts as a failure, since the
        // steps below need the id of the entry.
        if (data?.success !== true || !data.item) throw new Refusal('The server saved nothing');
        return data.item;
      },
      // Finds the entry by the item it refers to, because the id of the new entry is not known
      // without an answer. Undefined means that the collection or the entry is not there.
      async look() {
        const collection = await dispatch(findViewerCollection(({ _id }) => _id === collectionID));
        return collection?.items?.find((known) => referencedId(known[type]) === item._id);
      },
    });
    let saved: CollectionItemRecord;
    try {
      saved = (await dispatch(saving)).result;
    } catch {
      dispatch({ type: ERROR_SAVING_COLLECTION_ITEM, collectionID });
      report('add', 'failure', { collectionID });
      return false;
    }
    // The answer has only the item's id, but the page of the collection shows the whole item.
    const whole = { ...saved, [type]: item } as CollectionItemRecord;
    const news: CollectionsAction[] = [{ type: SAVED_COLLECTION_ITEM, _id: collectionID, item: whole }];
    // The first item also supplies the cover. Both actions are passed in one call, so the entry
    // and its picture are shown as one accepted change.
    if (isFirst) news.push({ type: UPDATED_COLLECTION, _id: collectionID, category: 'image', value: pictureOf(item) });
    dispatch(showAcceptedChange(collectionID, ...news));
    closeSavingScreens(type, item);
    showNotice({ status: 'added', item, type, collectionID, name, previousScreen: screen });
    report('add', 'success', { collectionID, itemID: item._id, collectionItemID: saved._id });
    return true;
  };

/** Resolves with whether the item is in the collection now. */
export const saveToCollection =
  (saving: Saving): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    sendOnce(`save ${saving.item?._id} in ${saving.collectionID}`, () => dispatch(save(saving)));

/** The answer to a new collection has only the id of its owner. */
type NewCollection = Omit<CollectionRecord, 'user'> & { user?: Reference<{ _id: string }> };

interface Creation {
  item?: SavedEntity;
  type?: SavedEntityType;
  name?: string;
}

/**
 * Resolves with the id of the collection, and rejects if it could not be made. The caller turns
 * that into an error action.
 */
const makeCollection =
  (name: string, item: SavedEntity): AppThunk<Promise<string>> =>
  async (dispatch, getState) => {
    // The key names the item and leaves out the collection's name, which is passed as `what`. The
    // name that comes back is therefore compared with the wanted one below.
    const making = make({
      about: `list for ${item._id}`,
      what: name,
      async send(): Promise<NewCollection> {
        const { data } = await http.post(config.api.collections, { name });
        if (!data?.collection?._id) throw new Refusal('The server made no collection');
        return data.collection;
      },
      // A collection with entries is not the new one: it was made or filled elsewhere.
      look: (tried) => dispatch(findViewerCollection((own) => own.name === tried && !own.items?.length)),
    });
    const { what: madeName, result } = await dispatch(making);
    const { _id } = result;
    const owner = referencedId(result.user);
    // Gives the owner the form that collection records have, an object with `_id`, or leaves it
    // undefined if the answer names nobody.
    const collection = { ...result, user: owner ? { _id: owner } : undefined };
    dispatch(showAcceptedChange(_id, { type: CREATED_NEW_COLLECTION, collection }));
    noteAcceptedChange(memberCollectionsUrl(selectViewerId(getState()) ?? ''), undefined, [collection]);
    // If the collection was made as "Lunch" but "Dinner" is wanted now, it is renamed. A failed
    // rename is ignored: the collection exists, and its id is still needed to save the item.
    if (madeName !== name) await dispatch(sendEdit({ collection: { _id, name } })).catch(() => {});
    return _id;
  };

const createAndSave =
  ({ item, type, name: wanted }: Creation): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!item || !type || !wanted) return false;
    dispatch({ type: CREATING_NEW_COLLECTION });
    let collectionID: string;
    try {
      collectionID = await dispatch(makeCollection(wanted, item));
    } catch {
      dispatch({ type: ERROR_SAVING_COLLECTION_ITEM });
      report('create', 'failure', { collectionName: wanted });
      return false;
    }
    // Read from the state after a possible rename, so that the notice and the analytics use the
    // name the collection has there. The wanted name fills in if the state has none.
    const { name = wanted } = selectCollection(getState(), collectionID);
    // Not awaited here, so creating is reported as a success whatever becomes of the item. If
    // saving fails, the collection stays and the caller gets false.
    const saving = dispatch(saveToCollection({ collectionID, item, type, name, isFirst: true }));
    report('create', 'success', { collectionName: name, collectionID });
    trackMoE(MARKETING_EVENT_NAMES.moEngage.create_collection, { id: collectionID, name });
    return saving;
  };

/** Creates a collection and saves an item in it. Resolves with whether both have worked. */
export const createAndSaveToCollection =
  (creation: Creation): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    sendOnce(`make ${creation.name} for ${creation.item?._id}`, () => dispatch(createAndSave(creation)));

interface Removal {
  collectionID?: string;
  itemToRemove?: SavedEntity;
  type?: SavedEntityType;
  /** The name of the collection. */
  name: string;
  /** The cover of the collection is the picture of this item. */
  isCoverImage?: boolean;
  /**
   * The id of the entry, not of the item in it. The request and `isDone` both go by this id.
   */
  collectionItemID?: string;
  previousScreen?: string;
}

/**
 * Resolves without a value whether or not the removal worked; the outcome shows in the dispatched
 * action and in the message. With one of the needed ids, the item or its type missing, it does
 * nothing at all.
 */
export const removeFromCollection =
  (removal: Removal): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { collectionID, itemToRemove: item, type, name, collectionItemID, isCoverImage, previousScreen } = removal;
    if (!collectionID || !item || !type || !collectionItemID) return;
    dispatch({ type: REMOVING_COLLECTION_ITEM });
    const removing = changeViewerCollection({
      id: collectionID,
      action: 'removeItem',
      what: { collectionItemID, type, platform: device.os, isCoverImage },
      isDone: (tried, now) => lacksEntries([tried.collectionItemID], now),
    });
    try {
      // A rejection goes to `acceptMissing` first. If that returns an answer, the entry is treated
      // as removed; if it throws, the error action below follows.
      const { image } = await dispatch(removing).catch(acceptMissing);
      // `image` is added when the answer has one, so otherwise the action lacks the field instead
      // of carrying an empty value.
      const removed = { _id: collectionID, collectionItemID, isCoverImage, ...(image && { image }) };
      dispatch(showAcceptedChange(collectionID, { type: REMOVED_COLLECTION_ITEM, ...removed }));
    } catch {
      dispatch({ type: ERROR_REMOVING_COLLECTION_ITEM });
      // The screen on which it was removed has closed already, and cannot show the error.
      showFailure(i18n.t('collections.removeError', { itemName: item.name, listName: name }));
      return;
    }
    showNotice({ status: 'removed', item, type, collectionID, name, previousScreen });
  };
