import { isMissing } from '@/api/errors';
import { http } from '@/api/http';
import { changedFields } from '@/app/utils/changedFields';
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
import { selectCollection, selectCollectionEntries } from '@/state/collections/selectors';
import type { CollectionItemRecord, CollectionRecord } from '@/state/records/collection';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, options, screens } from '@/tracking/vocabulary';

import { noteChange } from '../read';
import { collectionUrl } from './paths';
import { fetchOne, fetchWhole } from './reading';

export const updateFailed = 'There was a problem updating your collection. Please try again.';

interface Edit {
  collection: Pick<CollectionRecord, '_id'> & Partial<CollectionRecord>;
  /** Entries whose notes have changed. */
  collectionItems?: Pick<CollectionItemRecord, '_id' | 'note'>[];
}

/** Whether only the answer was lost. What another phone has done to the collection is known then, too. */
const isSavedAfterAll =
  ({ collection, collectionItems = [] }: Edit): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { _id } = collection;
    if ((await dispatch(fetchWhole({ _id, isViewerCollection: true }))) !== 'received') return false;
    const missing = changedFields(selectCollection(getState(), _id), collection);
    const notes = new Map(selectCollectionEntries(getState(), _id).map((entry) => [entry._id, entry.note]));
    return Object.keys(missing).length === 0 && collectionItems.every((item) => notes.get(item._id) === item.note);
  };

/** Answers whether the server has taken the changes; otherwise they wait in the draft, which says what went wrong. */
export const updateCollection =
  (edit: Edit): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { collection, collectionItems } = edit;
    const { _id } = collection;
    dispatch({ type: UPDATE_COLLECTION_FIELD, _id, category: 'loading', value: true });
    const body = { ...collection, platform: device.os, ...(collectionItems && { collectionItems }) };
    const isTaken = await http.put(collectionUrl(_id), body).then(
      ({ data }) => data?.success === true,
      () => false,
    );
    if (!isTaken && !(await dispatch(isSavedAfterAll(edit)))) {
      // Nobody can change what another phone has deleted.
      if (!selectCollection(getState(), _id)._id) return false;
      dispatch({ type: UPDATE_COLLECTION_FIELD, _id, category: 'loading', value: false });
      dispatch({ type: UPDATE_COLLECTION_FIELD, _id, category: 'errors', value: { updating: updateFailed } });
      return false;
    }
    noteChange('collections');
    dispatch({ type: EDIT_COLLECTION_COMPLETE, _id, collection });
    for (const item of collectionItems ?? []) {
      dispatch({ type: EDIT_COLLECTION_ITEM_COMPLETE, _id: item._id, item });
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
    const fail = () => {
      dispatch({ type: ERROR_DELETING_COLLECTION, _id });
      showFailure(i18n.t('collections.editScreen.deleteError'));
      return false;
    };
    try {
      const { data } = await http.delete(collectionUrl(_id)).catch(async (error: unknown) => {
        // This try, or the last one, may have deleted it without an answer.
        const isGone = isMissing(error) || (await dispatch(fetchOne({ _id, isViewerCollection: true }))) === 'missing';
        if (isGone) return { data: { success: true } };
        throw error;
      });
      if (data?.success !== true) return fail();
    } catch {
      const event = `${events.action.specific.collections.delete}-${options.statuses.failure}`;
      void sendEvent({
        event: [screens.editCollection, categories.action, event].join('_'),
        data: { collectionID: _id },
      });
      return fail();
    }
    noteChange('collections');
    dispatch({ type: DELETED_COLLECTION, _id, slugId });
    return true;
  };
