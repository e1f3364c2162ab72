import { pathSegment } from '@/api/query';
import { device } from '@/platform/device';
import type { AppThunk, FetchResult } from '@/state/types';

import { fetchData } from './fetchData';
import { list } from './list';

/** Reads one record by an id that may come from a link; one that fits into no path is nobody's. */
export const fetchRecord =
  <Data>(type: 'brands' | 'dish' | 'restaurants', root: string, _id: string): AppThunk<Promise<FetchResult<Data>>> =>
  async (dispatch) => {
    try {
      const path = `${root}${pathSegment(_id)}?platform=${device.os}`;
      return await dispatch(fetchData<Data>({ path, type, subtype: 'single', _id }));
    } catch (error) {
      dispatch({ type: list[type].single.error, _id });
      return [error, null];
    }
  };
