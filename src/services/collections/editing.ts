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
import type { StoredCollection } from '@/state/collections/all';
import { selectCollection } from '@/state/collections/selectors';
import type { CollectionItemRecord, CollectionRecord } from '@/state/records/collection';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, options, screens } from '@/tracking/vocabulary';

import { fetchOne } from './reading';
import { acceptMissing, changeViewerCollection, showAcceptedChange } from './changeViewerCollection';

/** There are no translations of this text. */
export const updateFailed = 'There was a problem updating your collection. Please try again.';

interface Edit {
  /** The collection's id and the fields that have changed. */
  collection: Pick<CollectionRecord, '_id'> & Partial<CollectionRecord>;
  /** Entries whose notes have changed. */
  collectionItems?: Pick<CollectionItemRecord, '_id' | 'note'>[];
}

/** A collection with these changes. A missing description is empty, and so are missing tags. */
function edited(now: StoredCollection, { collection, collectionItems = [] }: Partial<Edit>) {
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
 * out. Rejects when the server has not accepted it.
 */
export const sendEdit =
  (edit: Edit): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { _id } = edit.collection;
    const withEdit = () => edited(selectCollection(getState(), _id), edit);
    const { success } = await dispatch(
      changeViewerCollection({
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
        // Done if the same changes would change nothing any more.
        isDone: (tried, now) => now && isSame(edited(now, tried), edited(now, {})),
      }),
    );
    if (!success) throw new Refusal('The server changed nothing');
    dispatch(showAcceptedChange(_id, { type: EDIT_COLLECTION_COMPLETE, _id, collection: withEdit() }));
    for (const item of edit.collectionItems ?? []) {
      dispatch({ type: EDIT_COLLECTION_ITEM_COMPLETE, _id: item._id, item });
    }
  };

/** Resolves with whether the server has accepted the changes. If not, they stay in the draft, with an error message. */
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

/** Resolves with whether the collection is deleted. */
export const deleteOne =
  ({ _id, slugId }: Partial<Pick<CollectionRecord, '_id' | 'slugId'>>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!_id) return false;
    dispatch({ type: DELETING_COLLECTION, _id });
    try {
      const deleting = changeViewerCollection({ id: _id, method: 'DELETE', isDone: (_tried, now) => !now });
      const { success } = await dispatch(deleting).catch(acceptMissing);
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
    dispatch(showAcceptedChange(_id, { type: DELETED_COLLECTION, _id, slugId }));
    return true;
  };
