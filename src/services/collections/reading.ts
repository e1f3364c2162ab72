import { http } from '@/api/http';
import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import {
  ERROR_FETCHING_COLLECTION_ITEMS,
  FETCHING_COLLECTION_ITEMS,
  RECEIVED_COLLECTION_ITEMS,
} from '@/state/collections/actionTypes';
import type { CollectionItemRecord, CollectionRecord } from '@/state/records/collection';
import type { AppThunk } from '@/state/types';

import { fetchData } from '../fetchData';
import { list } from '../list';
import { collectionUrl } from './paths';

interface CollectionRequest {
  /** Or the short id of a link. */
  _id?: string;
  isViewerCollection?: boolean;
  /** The owner's, when it is known. */
  userID?: string;
}

export const fetchOne =
  ({ _id, isViewerCollection, userID }: CollectionRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!_id) return;
    const { viewerSingle, userSingle } = list.collections;
    const steps = isViewerCollection ? viewerSingle : userSingle;
    dispatch({ type: steps.fetching });
    try {
      const { data } = await http.get<CollectionRecord>(`${collectionUrl(_id)}?platform=${device.os}`);
      if (!data?._id) throw new Error('The answer is no collection');
      const owner = userID ?? (isViewerCollection ? undefined : data.user?._id);
      dispatch({ type: steps.received, data, ...(owner && { _id: owner }) });
    } catch {
      dispatch({ type: steps.error, ...(userID && { _id: userID }) });
    }
  };

const SLUG_ID_LENGTH = 8;

/** A collection's entries with what they hold. */
export const fetchCollectionItems =
  ({ collectionID }: { collectionID?: string }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!collectionID) return;
    dispatch({ type: FETCHING_COLLECTION_ITEMS, _id: collectionID });
    try {
      const path = `${config.api.collectionItems}?${toQuery({ collection: collectionID })}`;
      const { data } = await http.get<CollectionItemRecord[]>(path);
      if (!Array.isArray(data)) throw new Error('The answer is no list of entries');
      // Only an entry tells the long id; whether an empty collection exists is seen from its record.
      const _id = collectionID.length === SLUG_ID_LENGTH ? data[0]?.collectionID : collectionID;
      if (!_id) throw new Error('The answer does not tell whose entries these are');
      dispatch({ type: RECEIVED_COLLECTION_ITEMS, data, _id });
    } catch {
      dispatch({ type: ERROR_FETCHING_COLLECTION_ITEMS, _id: collectionID });
    }
  };

export const fetchCollectionsByUser =
  ({ username }: { username: string }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const path = `${config.api.collections}?${toQuery({ query: 'username', username })}`;
    await dispatch(fetchData({ path, type: 'collections', subtype: 'user', _id: username }));
  };
