import { Refusal } from '@/api/doubt';
import { isSame } from '@/app/utils/changedFields';
import { showFailure } from '@/components/flash/showFailure';
import { i18n } from '@/i18n/i18n';
import { device } from '@/platform/device';
import {
  CANCEL_EDIT_COLLECTION,
  DELETED_COLLECTION,
  DELETING_COLLECTION,
  EDIT_COLLECTION_COMPLETE,
  EDIT_COLLECTION_ITEM_COMPLETE,
  ERROR_DELETING_COLLECTION,
  UPDATE_COLLECTION_FIELD,
} from '@/state/collections/actionTypes';
import type { CollectionEntry } from '@/state/collections/all';
import { selectCollection } from '@/state/collections/selectors';
import type { CollectionItemRecord, CollectionRecord } from '@/state/records/collection';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, options, screens } from '@/tracking/vocabulary';

import { changeOwnList, orGone, showWritten } from './ownLists';
import { fetchOne } from './reading';

export const updateFailed = 'There was a problem updating your collection. Please try again.';

interface Edit {
  /** Its id and the fields that have changed. */
  collection: Pick<CollectionRecord, '_id'> & Partial<CollectionRecord>;
  /** Entries whose notes have changed. */
  collectionItems?: Pick<CollectionItemRecord, '_id' | 'note'>[];
}

/** A collection with these changes. Description and tags are empty where it has none. */
function edited(now: CollectionEntry, { collection, collectionItems = [] }: Partial<Edit>) {
  const notes = new Map(collectionItems.map(({ _id, note }) => [_id, note]));
  const items = now.items?.map((entry) => {
    const { note: before = '' } = entry;
    const note = notes.get(entry._id) ?? before;
    return note === before ? entry : { ...entry, note };
  });
  return { description: '', tags: [], ...now, ...collection, items };
}

/**
 * Applies changes to the collection as it is now, and sends all of it: the server might clear the fields that are left
 * out. Rejects when the server has not taken it.
 */
export const sendEdit =
  (edit: Edit): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { _id } = edit.collection;
    const withEdit = () => edited(selectCollection(getState(), _id), edit);
    const { success } = await dispatch(
      changeOwnList({
        id: _id,
        what: edit,
        async write() {
          const reading = await dispatch(fetchOne({ _id, isViewerCollection: true }));
          if (reading !== 'received') throw new Refusal('Nothing was sent');
          const { name, description, tags, items } = withEdit();
          // Without the notes of entries that were removed on another phone.
          const notes = edit.collectionItems?.filter((one) => !items || items.some((entry) => entry._id === one._id));
          const collectionItems = notes?.length ? notes : undefined;
          return { _id, name, description, tags, platform: device.os, collectionItems };
        },
        isDone: (tried, now) => now && isSame(edited(now, tried), edited(now, {})),
      }),
    );
    if (!success) throw new Refusal('The server changed nothing');
    dispatch(showWritten(_id, { type: EDIT_COLLECTION_COMPLETE, _id, collection: withEdit() }));
    for (const item of edit.collectionItems ?? []) {
      dispatch({ type: EDIT_COLLECTION_ITEM_COMPLETE, _id: item._id, item });
    }
  };

/** Answers whether the server has taken the changes; otherwise they wait in the draft, which says what went wrong. */
export const updateCollection =
  (edit: Edit): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { _id } = edit.collection;
    dispatch({ type: UPDATE_COLLECTION_FIELD, _id, category: 'loading', value: true });
    try {
      await dispatch(sendEdit(edit));
    } catch {
      // Another phone has deleted the collection.
      if (!selectCollection(getState(), _id)._id) return false;
      dispatch({ type: UPDATE_COLLECTION_FIELD, _id, category: 'loading', value: false });
      dispatch({ type: UPDATE_COLLECTION_FIELD, _id, category: 'errors', value: { updating: updateFailed } });
      return false;
    }
    dispatch({ type: CANCEL_EDIT_COLLECTION, _id });
    return true;
  };

/** Answers whether the collection is gone. */
export const deleteOne =
  ({ _id, slugId }: Partial<Pick<CollectionRecord, '_id' | 'slugId'>>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!_id) return false;
    dispatch({ type: DELETING_COLLECTION, _id });
    try {
      const deleting = changeOwnList({ id: _id, method: 'DELETE', isDone: (_tried, now) => !now });
      const { success } = await dispatch(deleting).catch(orGone);
      if (!success) throw new Refusal('The server kept the collection');
    } catch (error) {
      const event = `${events.action.specific.collections.delete}-${options.statuses.failure}`;
      if (!(error instanceof Refusal)) {
        void sendEvent({
          event: [screens.editCollection, categories.action, event].join('_'),
          data: { collectionID: _id },
        });
      }
      dispatch({ type: ERROR_DELETING_COLLECTION, _id });
      showFailure(i18n.t('collections.editScreen.deleteError'));
      return false;
    }
    dispatch(showWritten(_id, { type: DELETED_COLLECTION, _id, slugId }));
    return true;
  };
