import { isMissing } from '@/api/errors';
import { http } from '@/api/http';
import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import {
  ERROR_FETCHING_COLLECTION_ITEMS,
  FETCHING_COLLECTION_ITEMS,
  INITIALIZE_COLLECTION_ITEMS_ORDER,
  RECEIVED_COLLECTION_ITEMS,
} from '@/state/collections/actionTypes';
import { selectCollection } from '@/state/collections/selectors';
import type { CollectionItemRecord, CollectionRecord } from '@/state/records/collection';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { fetchData, Overtaken } from '../fetchData';
import { list } from '../list';
import { readUnchanged } from './changes';
import { collectionUrl } from './paths';

/** Something that is not there, and something that could not be had. */
export type Reading = 'received' | 'missing' | 'failed';

interface CollectionRequest {
  /** Or the short id of a link. */
  _id?: string;
  /** What the caller believes; the answer tells whose it is. */
  isViewerCollection?: boolean;
  /** The owner's, when it is known. */
  userID?: string;
}

async function recordAt(id: string): Promise<CollectionRecord | Exclude<Reading, 'received'>> {
  try {
    const address = `${collectionUrl(id)}?platform=${device.os}`;
    const { data } = await readUnchanged(() => http.get<CollectionRecord | null>(address));
    if (data?._id) return data;
    return data ? 'failed' : 'missing';
  } catch (error) {
    return isMissing(error) ? 'missing' : 'failed';
  }
}

export const fetchOne =
  ({ _id, isViewerCollection, userID }: CollectionRequest): AppThunk<Promise<Reading>> =>
  async (dispatch, getState) => {
    if (!_id) return 'missing';
    const { viewerSingle, userSingle } = list.collections;
    const asked = isViewerCollection ? viewerSingle : userSingle;
    dispatch({ type: asked.fetching });
    const data = await recordAt(_id);
    if (typeof data === 'string') {
      dispatch({ type: asked.error, ...(userID && { _id: userID }) });
      return data;
    }
    const owner = data.user?._id;
    const isOwn = owner ? owner === selectViewerId(getState()) : isViewerCollection;
    const filedUnder = userID ?? (isOwn ? undefined : owner);
    const { received } = isOwn ? viewerSingle : userSingle;
    dispatch({ type: received, data, ...(filedUnder && { _id: filedUnder }) });
    return 'received';
  };

const SLUG_ID_LENGTH = 8;

/** A collection's entries with what they hold. */
export const fetchCollectionItems =
  ({ collectionID }: { collectionID?: string }): AppThunk<Promise<CollectionItemRecord[] | undefined>> =>
  async (dispatch) => {
    if (!collectionID) return undefined;
    dispatch({ type: FETCHING_COLLECTION_ITEMS, _id: collectionID });
    let data: CollectionItemRecord[] | undefined;
    try {
      const path = `${config.api.collectionItems}?${toQuery({ collection: collectionID })}`;
      const answer = await readUnchanged(() => http.get<CollectionItemRecord[]>(path));
      if (!Array.isArray(answer.data)) throw new Error('The answer is no list of entries');
      data = answer.data;
      // Only an entry tells the long id; whose an empty list is, is seen from the collection's record.
      const _id = collectionID.length === SLUG_ID_LENGTH ? data[0]?.collectionID : collectionID;
      if (!_id) throw new Error('The answer does not tell whose entries these are');
      dispatch({ type: RECEIVED_COLLECTION_ITEMS, data, _id });
    } catch {
      dispatch({ type: ERROR_FETCHING_COLLECTION_ITEMS, _id: collectionID });
    }
    return data;
  };

/** The ids of a collection's entries as its owner has arranged them. */
async function fetchOrder(id: string): Promise<string[] | undefined> {
  try {
    const path = `${collectionUrl(id, 'items')}?${toQuery({ minimal: true })}`;
    const { data } = await readUnchanged(() => http.get<{ items?: string[] }>(path));
    return data?.items;
  } catch {
    return undefined;
  }
}

/** All that the page of a collection shows. What an earlier visit has left stays there while this is on its way. */
export const fetchWhole =
  ({ _id: id, ...request }: CollectionRequest): AppThunk<Promise<Reading>> =>
  async (dispatch, getState) => {
    if (!id) return 'missing';
    const [reading, entries, order] = await Promise.all([
      dispatch(fetchOne({ _id: id, ...request })),
      dispatch(fetchCollectionItems({ collectionID: id })),
      fetchOrder(id),
    ]);
    if (reading === 'missing') return 'missing';
    const { _id } = selectCollection(getState(), id);
    if (!_id || !entries || !order) return 'failed';
    if (entries.length === 0) dispatch({ type: RECEIVED_COLLECTION_ITEMS, data: entries, _id });
    const known = new Map(entries.map((entry) => [entry._id, entry]));
    const orderedCollectionItems = order.flatMap((entryId) => known.get(entryId) ?? []);
    dispatch({ type: INITIALIZE_COLLECTION_ITEMS_ORDER, collectionID: _id, orderedCollectionItems });
    return 'received';
  };

export const fetchCollectionsByUser =
  ({ username }: { username: string }): AppThunk<Promise<Reading>> =>
  async (dispatch) => {
    const path = `${config.api.collections}?${toQuery({ query: 'username', username })}`;
    const [error] = await readUnchanged(() =>
      dispatch(fetchData({ path, type: 'collections', subtype: 'user', _id: username })),
    );
    if (error === null || error instanceof Overtaken) return 'received';
    return isMissing(error) ? 'missing' : 'failed';
  };
