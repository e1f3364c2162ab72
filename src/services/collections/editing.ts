import { http } from '@/api/http';
import { NavigationService } from '@/navigation/NavigationService';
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

import { collectionUrl } from './paths';

const updateFailed = 'There was a problem updating your collection. Please try again.';

const showViewerCollections = () =>
  NavigationService.navigate({ name: 'Collections', key: 'Collections', params: { isViewer: true } });

interface Edit {
  collection: Pick<CollectionRecord, '_id'> & Partial<CollectionRecord>;
  /** Entries whose notes have changed. */
  collectionItems?: Pick<CollectionItemRecord, '_id' | 'note'>[];
}

export const updateCollection =
  ({ collection, collectionItems }: Edit): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const setLoading = (value: boolean) => dispatch({ type: UPDATE_COLLECTION_FIELD, category: 'loading', value });
    const { _id } = collection;

    setLoading(true);
    try {
      const body = { ...collection, platform: device.os, ...(collectionItems && { collectionItems }) };
      const { data } = await http.put(collectionUrl(_id), body);
      if (data?.success !== true) throw new Error('The server kept the collection as it was');
    } catch {
      setLoading(false);
      dispatch({ type: UPDATE_COLLECTION_FIELD, category: 'errors', value: { updating: updateFailed } });
      return;
    }
    setLoading(false);
    showViewerCollections();
    dispatch({ type: EDIT_COLLECTION_COMPLETE, _id, collection });
    for (const item of collectionItems ?? []) {
      dispatch({ type: EDIT_COLLECTION_ITEM_COMPLETE, _id: item._id, item });
    }
  };

export const deleteOne =
  ({ _id, slugId }: Partial<Pick<CollectionRecord, '_id' | 'slugId'>>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!_id) return;
    dispatch({ type: DELETING_COLLECTION, _id });
    try {
      const { data } = await http.delete(collectionUrl(_id));
      if (data?.success !== true) {
        dispatch({ type: ERROR_DELETING_COLLECTION, _id });
        return;
      }
    } catch {
      dispatch({ type: ERROR_DELETING_COLLECTION, _id });
      const event = `${events.action.specific.collections.delete}-${options.statuses.failure}`;
      void sendEvent({
        event: [screens.editCollection, categories.action, event].join('_'),
        data: { collectionID: _id },
      });
      return;
    }
    showViewerCollections();
    dispatch({ type: DELETED_COLLECTION, _id, slugId });
  };
