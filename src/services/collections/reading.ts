import { isMissing } from '@/api/errors';
import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import {
  DELETED_COLLECTION,
  ERROR_FETCHING_COLLECTION_ITEMS,
  FETCHING_COLLECTION_ITEMS,
  INITIALIZE_COLLECTION_ITEMS_ORDER,
  RECEIVED_COLLECTION_ITEMS,
} from '@/state/collections/actionTypes';
import { selectCollection } from '@/state/collections/selectors';
import type { CollectionItemRecord, CollectionRecord } from '@/state/records/collection';
import type { AppThunk } from '@/state/types';
import { selectUser, selectViewerId } from '@/state/users/selectors';

import { actionTypes } from '../actionTypes';
import { fetchData } from '../fetchData';
import { failureOutcome, getAnswer, getList, getRecord, read } from '../read';
import { collectionUrl } from './paths';

/** `missing`: the collection does not exist. `failed`: it could not be fetched. */
export type ReadOutcome = 'received' | 'missing' | 'failed';

interface CollectionRequest {
  /** The collection's long id, or the short one from a link. */
  _id?: string;
  /** Whether the caller takes it for one of the viewer's. If the answer names its owner, that decides. */
  isViewerCollection?: boolean;
  /** The owner's id, if it is known. */
  userID?: string;
}

/** Reads the record of a collection. `fetchWhole` also reads what its entries are about. */
export const fetchOne =
  ({ _id, isViewerCollection, userID }: CollectionRequest): AppThunk<Promise<ReadOutcome>> =>
  async (dispatch, getState) => {
    if (!_id) return 'missing';
    const { viewerSingle, userSingle } = actionTypes.collections;
    const asked = isViewerCollection ? viewerSingle : userSingle;
    dispatch({ type: asked.fetching });
    const [error, data] = await dispatch(
      read({
        of: 'collections',
        id: _id,
        ask: () => getRecord<CollectionRecord>(`${collectionUrl(_id)}?platform=${device.os}`),
        show(collection) {
          const owner = collection.user?._id;
          const isOwn = owner ? owner === selectViewerId(getState()) : isViewerCollection;
          // The state keeps other members' collections by their owner.
          const filedUnder = userID ?? (isOwn ? undefined : owner);
          const { received } = isOwn ? viewerSingle : userSingle;
          dispatch({ type: received, data: collection, ...(filedUnder && { _id: filedUnder }) });
        },
      }),
    );
    if (data) return 'received';
    dispatch({ type: asked.error, ...(userID && { _id: userID }) });
    const known = selectCollection(getState(), _id);
    // Another phone has deleted the collection. This removes it from all screens.
    if (isMissing(error) && known._id) dispatch({ type: DELETED_COLLECTION, _id: known._id, slugId: known.slugId });
    return failureOutcome(error);
  };

const SLUG_ID_LENGTH = 8;

/** Reads the entries of a collection, each with the record of what was saved. */
export const fetchCollectionItems =
  ({ collectionID }: { collectionID?: string }): AppThunk<Promise<CollectionItemRecord[] | undefined>> =>
  async (dispatch) => {
    if (!collectionID) return undefined;
    dispatch({ type: FETCHING_COLLECTION_ITEMS, _id: collectionID });
    // If only the short id is known, each entry has the long one. `fetchWhole` stores the empty list of a collection
    // without entries.
    const longIdFor = (entries: CollectionItemRecord[]) =>
      collectionID.length === SLUG_ID_LENGTH ? entries[0]?.collectionID : collectionID;
    const address = `${config.api.collectionItems}?${toQuery({ collection: collectionID })}`;
    const [, answer] = await dispatch(
      read({
        of: 'collections',
        id: collectionID,
        ask: async () => ({ _id: collectionID, items: await getList<CollectionItemRecord[]>(address) }),
        show({ items }) {
          const _id = longIdFor(items);
          if (_id) dispatch({ type: RECEIVED_COLLECTION_ITEMS, data: items, _id });
        },
      }),
    );
    if (!answer || !longIdFor(answer.items)) dispatch({ type: ERROR_FETCHING_COLLECTION_ITEMS, _id: collectionID });
    return answer?.items;
  };

/** The ids of a collection's entries as its owner has arranged them. */
export async function askForOrder(_id: string): Promise<{ _id: string; order?: string[] }> {
  const address = `${collectionUrl(_id, 'items')}?${toQuery({ minimal: true })}`;
  const { items: order } = await getAnswer<{ items?: string[] }>(address);
  return { _id, order };
}

/** Everything that the page of a collection shows. What was loaded before stays visible meanwhile. */
export const fetchWhole =
  ({ _id: requestedId, ...request }: CollectionRequest): AppThunk<Promise<ReadOutcome>> =>
  async (dispatch, getState) => {
    if (!requestedId) return 'missing';
    // Changes made on this phone are noted under the long id.
    const id = selectCollection(getState(), requestedId)._id ?? requestedId;
    const [reading, entries, [, answer]] = await Promise.all([
      dispatch(fetchOne({ _id: id, ...request })),
      dispatch(fetchCollectionItems({ collectionID: id })),
      dispatch(read({ of: 'collections', id, ask: () => askForOrder(id) })),
    ]);
    if (reading === 'missing') return 'missing';
    const { _id } = selectCollection(getState(), id);
    const order = answer?.order;
    if (!_id || !entries || !order) return 'failed';
    if (entries.length === 0) dispatch({ type: RECEIVED_COLLECTION_ITEMS, data: entries, _id });
    const known = new Map(entries.map((entry) => [entry._id, entry]));
    const orderedCollectionItems = order.flatMap((entryId) => known.get(entryId) ?? []);
    dispatch({ type: INITIALIZE_COLLECTION_ITEMS_ORDER, collectionID: _id, orderedCollectionItems, order });
    return 'received';
  };

/** Reads a member's collections. The state keeps them under the user name that was passed, even if it is outdated. */
export const fetchCollectionsByUser =
  ({ username, userId = '' }: { username: string; userId?: string }): AppThunk<Promise<ReadOutcome>> =>
  async (dispatch, getState) => {
    const { username: current = username } = selectUser(getState(), userId);
    const path = `${config.api.collections}?${toQuery({ query: 'username', username: current })}`;
    const [error, data] = await dispatch(fetchData({ path, type: 'collections', subtype: 'user', _id: username }));
    return data ? 'received' : failureOutcome(error);
  };
