import { Refusal } from '@/api/doubt';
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
import { selectCollection } from '@/state/collections/selectors';
import type { CollectionItemRecord, CollectionRecord } from '@/state/records/collection';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, options, screens } from '@/tracking/vocabulary';

import { noteChange } from '../read';
import { changeOwnList, orGone } from './ownLists';
import { fetchWhole } from './reading';

export const updateFailed = 'There was a problem updating your collection. Please try again.';

interface Edit {
  collection: Pick<CollectionRecord, '_id'> & Partial<CollectionRecord>;
  /** Entries whose notes have changed. */
  collectionItems?: Pick<CollectionItemRecord, '_id' | 'note'>[];
}

/** Rejects when the server has not taken it. */
export const sendEdit =
  ({ collection, collectionItems }: Edit): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { success } = await dispatch(
      changeOwnList({
        id: collection._id,
        data: { ...collection, platform: device.os, ...(collectionItems && { collectionItems }) },
        isDone: ({ platform: _, collectionItems: notes = [], ...fields }, now) =>
          now &&
          Object.keys(changedFields({ description: '', ...now }, fields)).length === 0 &&
          notes.every(({ _id, note }) => now.items?.some((entry) => entry._id === _id && (entry.note ?? '') === note)),
      }),
    );
    if (!success) throw new Refusal('The server changed nothing');
  };

/** Answers whether the server has taken the changes; otherwise they wait in the draft, which says what went wrong. */
export const updateCollection =
  (edit: Edit): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { collection, collectionItems } = edit;
    const { _id } = collection;
    dispatch({ type: UPDATE_COLLECTION_FIELD, _id, category: 'loading', value: true });
    try {
      await dispatch(sendEdit(edit));
    } catch {
      await dispatch(fetchWhole({ _id, isViewerCollection: true }));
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
    noteChange('collections');
    dispatch({ type: DELETED_COLLECTION, _id, slugId });
    return true;
  };
