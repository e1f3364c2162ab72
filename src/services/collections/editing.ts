import { isMissing } from '@/api/errors';
import { http } from '@/api/http';
import { i18n } from '@/i18n/i18n';
import { device } from '@/platform/device';
import {
  DELETED_COLLECTION,
  DELETING_COLLECTION,
  EDIT_COLLECTION_COMPLETE,
  EDIT_COLLECTION_ITEM_COMPLETE,
  ERROR_DELETING_COLLECTION,
  UPDATE_COLLECTION_FIELD,
} from '@/state/collections/actionTypes';
import type { CollectionItemRecord, CollectionRecord } from '@/state/records/collection';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, options, screens } from '@/tracking/vocabulary';

import { noteChange } from '../read';
import { collectionUrl } from './paths';
import { showFailure } from '@/components/flash/showFailure';

export const updateFailed = 'There was a problem updating your collection. Please try again.';

interface Edit {
  collection: Pick<CollectionRecord, '_id'> & Partial<CollectionRecord>;
  /** Entries whose notes have changed. */
  collectionItems?: Pick<CollectionItemRecord, '_id' | 'note'>[];
}

/** Answers whether the server has taken the changes; otherwise the draft says what went wrong. */
export const updateCollection =
  ({ collection, collectionItems }: Edit): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { _id } = collection;
    /** By the time of the answer, the draft may be one of another collection. */
    const hasDraft = () => [undefined, _id].includes(getState().collections.edit._id);
    const setLoading = (value: boolean) => {
      if (hasDraft()) dispatch({ type: UPDATE_COLLECTION_FIELD, category: 'loading', value });
    };

    setLoading(true);
    try {
      const body = { ...collection, platform: device.os, ...(collectionItems && { collectionItems }) };
      const { data } = await http.put(collectionUrl(_id), body);
      if (data?.success !== true) throw new Error('The server kept the collection as it was');
    } catch {
      setLoading(false);
      if (hasDraft())
        dispatch({ type: UPDATE_COLLECTION_FIELD, category: 'errors', value: { updating: updateFailed } });
      return false;
    }
    noteChange('collections');
    setLoading(false);
    dispatch({ type: EDIT_COLLECTION_COMPLETE, _id, collection });
    for (const item of collectionItems ?? []) {
      dispatch({ type: EDIT_COLLECTION_ITEM_COMPLETE, _id: item._id, item });
    }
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
      const { data } = await http.delete(collectionUrl(_id)).catch((error: unknown) => {
        // The last try may have deleted it without an answer.
        if (isMissing(error)) return { data: { success: true } };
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
