import { updateField } from '@/services/fetchData';
import { api } from '@/services/queries';
import type { StoreRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';

/** Saves the whole store, and answers whether the server has taken it. */
export const saveStore =
  (userId: string, store: StoreRecord): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { name, story, headline, images = [], backdrop } = store;
    const request = api.endpoints.patchUser.initiate({
      id: userId,
      'store.name': name,
      ...(story !== undefined && { 'store.story': story }),
      'store.headline': headline,
      'store.images': images.map(({ _id }) => _id),
      'store.backdrop': backdrop,
    });
    const { data } = await dispatch(request);
    if (!data?._id) return false;
    // The store front below shows it without asking.
    dispatch(updateField({ type: 'users', _id: userId, value: { store } }));
    return true;
  };
