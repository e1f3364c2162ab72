import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { startRequest } from '@/api/newest';
import type { AppThunk, FetchResult } from '@/state/types';

import { list, listName, readTypes, type ReadKind, type UpdatableKind } from './list';

type Read = ReadKind & {
  /** A complete address, built from the configuration's `api` roots. */
  path: string;
  _id?: string;
};

/** The generic read: one GET, announced by its three actions. It never rejects. */
export const fetchData =
  <Data>(read: Read): AppThunk<Promise<FetchResult<Data>>> =>
  async (dispatch) => {
    const { path, type, subtype, _id } = read;
    const types = readTypes(read);
    const isOneRecord = subtype === 'single' || type === 'user';
    const isNewest = isOneRecord ? () => true : startRequest(listName(type, subtype, _id));

    dispatch({ type: types.fetching, _id });
    try {
      const { data } = await http.get(path);
      if (!isNewest()) return [new Error('A newer request took the place of this one'), null];
      if (!data || isRefusal(data)) {
        dispatch({ type: types.error, _id });
        return [data?.err, null];
      }
      dispatch({ type: types.received, data, _id });
      return [null, data];
    } catch (error) {
      if (isNewest()) dispatch({ type: types.error, _id });
      return [error, null];
    }
  };

/** Patches one record that the store already holds. */
export const updateField =
  ({ type, _id, value }: { type: UpdatableKind; _id: string; value: object | null }): AppThunk =>
  (dispatch) => {
    dispatch({ type: list[type].all.updated, _id, value });
  };
