import { useEffect, useEffectEvent, useState } from 'react';

import { changedFields } from '@/app/utils/changedFields';
import { useUnsaved } from '@/components/forms/useUnsaved';
import { useGetUserQuery } from '@/services/queries';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { StoreRecord } from '@/state/records/user';
import { setBackdropImage } from '@/state/storeFrontForm/storeFrontFormSlice';
import { selectUser } from '@/state/users/selectors';

import { saveStore } from './saveStore';
import { beginWithPhotos, choosePhotos, followPhotos, selectChosenPhotos } from './storePhotos';

type Text = 'name' | 'headline' | 'story';

const noStore: StoreRecord = {};

/**
 * What a member changes of their store. All else follows the record, which is read anew: another phone may have
 * written there. The photos and the backdrop are picked on another screen, which needs them in the state.
 */
export function useStoreDraft(userId: string) {
  const dispatch = useAppDispatch();
  useGetUserQuery({ id: userId }, { refetchOnMountOrArgChange: true });
  const store = useAppSelector((state) => selectUser(state, userId).store) ?? noStore;
  const [unsaved, settle] = useUnsaved<StoreRecord>('store', noStore);
  const [texts, setTexts] = useState(() => {
    const { images: _, backdrop: __, ...written } = unsaved;
    return written;
  });
  const { path: backdrop, isUploading } = useAppSelector((state) => state.storeFrontForm.backdrop);
  const images = useAppSelector(selectChosenPhotos);
  const changes = changedFields(store, { ...texts, ...(backdrop && { backdrop }), ...(images && { images }) });

  const begin = useEffectEvent(() => {
    dispatch(setBackdropImage(unsaved.backdrop ?? ''));
    dispatch(beginWithPhotos(store.images));
    if (unsaved.images) dispatch(choosePhotos(unsaved.images));
  });
  useEffect(() => begin(), []);
  useEffect(() => void dispatch(followPhotos(store.images)), [dispatch, store.images]);

  const write = (field: Text, text: string) =>
    setTexts(({ [field]: _, ...others }) => (text === (store[field] ?? '') ? others : { ...others, [field]: text }));

  const save = async (): Promise<boolean> => {
    const isSaved = await dispatch(saveStore(userId, changes));
    settle(isSaved, changes);
    if (!isSaved) return false;
    // Whoever has gone to another tab comes back to a form without changes.
    setTexts({});
    dispatch(setBackdropImage(''));
    dispatch(beginWithPhotos(changes.images ?? store.images));
    return true;
  };
  return { shown: { ...store, ...changes }, hasChanges: isUploading || Object.keys(changes).length > 0, write, save };
}
