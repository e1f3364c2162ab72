/*
 * Saves edited store fields on the server and then brings the Redux state up to date. Texts come
 * from the caller, but photos are taken from the draft, after it was merged with a fresh read of
 * the store. The request goes through `change`, which gets one callback to send it and one to look
 * whether it has arrived. Only after that is the change noted as accepted and shown locally; an
 * error on the way ends in undefined.
 */
import { Refusal } from '@/api/doubt';
import { changedFields } from '@/app/utils/changedFields';
import { noteAcceptedChange, withAcceptedChanges } from '@/services/acceptedChanges';
import { change } from '@/services/deed';
import { updateField } from '@/services/fetchData';
import { api } from '@/services/queries';
import type { StoreRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';
import { selectUser } from '@/state/users/selectors';

import { mergeStorePhotos, selectChosenPhotos } from './storePhotos';

/** The request body: fields have names like `store.name`, and photos are sent as ids. */
const bodyOf = ({ images, ...texts }: StoreRecord = {}) => {
  // `{ name: 'A', images: [{ _id: 'x' }] }` becomes `{ 'store.name': 'A', 'store.images': ['x']
  // }`. Without `images` there is no such key, but an empty array is sent and so clears the
  // photos.
  const fields = { ...texts, ...(images && { images: images.map(({ _id }) => _id) }) };
  return Object.fromEntries(Object.entries(fields).map(([field, value]) => [`store.${field}`, value]));
};

/** Saves the changes of a store. Resolves with the saved store, or with undefined if the save has failed. */
export const saveStore =
  (userId: string, { images, ...texts }: StoreRecord): AppThunk<Promise<StoreRecord | undefined>> =>
  async (dispatch, getState) => {
    const readStore = async () => {
      // Reads past the cache, and leaves no subscription that would need to be ended.
      const options = { forceRefetch: true, subscribe: false };
      const user = await dispatch(api.endpoints.getUser.initiate({ id: userId }, options)).unwrap();
      return withAcceptedChanges(userId, user).store;
    };
    const currentStore = () => selectUser(getState(), userId).store;
    try {
      // Another phone may have added photos meanwhile.
      const before = images ? await readStore() : currentStore();
      // Has to precede the selector below, which reads the merged draft.
      if (images) dispatch(mergeStorePhotos(before?.images));
      const photos = images && selectChosenPhotos(getState());
      const changes = { ...texts, ...(photos && { images: photos }) };
      const what = bodyOf(changes);
      // The merge may leave nothing to save. That is a success, so the result must not be
      // undefined.
      if (Object.keys(what).length === 0) return currentStore() ?? {};
      await dispatch(
        change({
          about: 'store',
          what,
          async send() {
            const user = await dispatch(api.endpoints.patchUser.initiate({ id: userId, ...what })).unwrap();
            if (!user._id) throw new Refusal('The server left the store as it was');
            return true;
          },
          // Compares ids and texts in the form in which they were sent. A difference gives
          // undefined, not false, because a read may be behind.
          async look(tried) {
            const missingChanges = changedFields(bodyOf(await readStore()), tried);
            return Object.keys(missingChanges).length === 0 || undefined;
          },
        }),
      );
      noteAcceptedChange(userId, { store: before }, { store: { ...before, ...changes } });
      // Updates the store front below this screen without a request.
      const store = { ...currentStore(), ...changes };
      dispatch(updateField({ type: 'users', _id: userId, value: { store } }));
      return store;
    } catch {
      return undefined;
    }
  };
