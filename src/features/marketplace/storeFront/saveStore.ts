import { updateField } from '@/services/fetchData';
import { api } from '@/services/queries';
import type { StoreRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';
import { selectUser } from '@/state/users/selectors';

/** Saves what has changed of a store, and answers whether the server has taken it. */
export const saveStore =
  (userId: string, changes: StoreRecord): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { images, ...others } = changes;
    const fields = Object.entries({ ...others, ...(images && { images: images.map(({ _id }) => _id) }) });
    if (fields.length === 0) return true;
    const body = Object.fromEntries(fields.map(([field, value]) => [`store.${field}`, value]));
    const { data } = await dispatch(api.endpoints.patchUser.initiate({ id: userId, ...body }));
    if (!data?._id) {
      // The server may have taken it all the same.
      void dispatch(api.endpoints.getUser.initiate({ id: userId }, { forceRefetch: true, subscribe: false }));
      return false;
    }
    // The store front below shows it without asking, with what the server knows from elsewhere.
    const store = { ...selectUser(getState(), userId).store, ...changes, ...data.store };
    dispatch(updateField({ type: 'users', _id: userId, value: { store } }));
    return true;
  };
