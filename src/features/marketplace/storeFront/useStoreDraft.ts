import { useEffect, useEffectEvent, useState } from 'react';

import { changedFields } from '@/app/utils/changedFields';
import { useUnsaved } from '@/components/forms/useUnsaved';
import { useGetUserQuery } from '@/services/queries';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { StoreRecord } from '@/state/records/user';
import { setBackdropImage } from '@/state/storeFrontForm/storeFrontFormSlice';
import { selectUser } from '@/state/users/selectors';

import { saveStore } from './saveStore';
import {
  beginWithPhotos,
  choosePhotos,
  mergeStorePhotos,
  selectArePhotosPending,
  selectChosenPhotos,
} from './storePhotos';

type Text = 'name' | 'headline' | 'story';

const noStore: StoreRecord = {};

/**
 * The unsaved changes of a store. All other fields follow the record, which is read again, since another phone may have
 * changed it. The photos and the backdrop are picked on another screen, so they are kept in the Redux store.
 */
export function useStoreDraft(userId: string) {
  const dispatch = useAppDispatch();
  useGetUserQuery({ id: userId }, { refetchOnMountOrArgChange: true });
  const store = useAppSelector((state) => selectUser(state, userId).store) ?? noStore;
  const { path: backdrop, isUploading } = useAppSelector((state) => state.storeFrontForm.backdrop);
  const isUploadingPictures = useAppSelector(selectArePhotosPending) || isUploading;
  /** The current or last save lacks a picture that was still being uploaded. */
  const [isPartialSave, setIsPartialSave] = useState(false);
  const images = useAppSelector(selectChosenPhotos);
  /** The texts with the pictures chosen by now. */
  const withPictures = ({ images: _, backdrop: __, ...texts }: StoreRecord): StoreRecord => ({
    ...texts,
    ...(backdrop && { backdrop }),
    ...(images && { images }),
  });
  const [input, setInput, endSave] = useUnsaved('store', noStore, withPictures);
  const changes = changedFields(store, withPictures(input));

  const begin = useEffectEvent(() => {
    dispatch(setBackdropImage(input.backdrop ?? ''));
    dispatch(beginWithPhotos(store.images));
    if (input.images) dispatch(choosePhotos(input.images));
  });
  useEffect(() => begin(), []);
  useEffect(() => void dispatch(mergeStorePhotos(store.images)), [dispatch, store.images]);

  const setText = (field: Text, text: string) =>
    setInput(({ [field]: _, ...others }) => (text === (store[field] ?? '') ? others : { ...others, [field]: text }));

  const save = async (): Promise<boolean> => {
    setIsPartialSave(isUploadingPictures);
    const saved = await dispatch(saveStore(userId, changes));
    endSave(Boolean(saved));
    if (!saved) return false;
    // The form may still be open in another tab, and then has no changes left.
    setInput({});
    if (isUploadingPictures) return true;
    dispatch(setBackdropImage(''));
    dispatch(beginWithPhotos(saved.images));
    return true;
  };
  return {
    shown: { ...store, ...changes },
    hasChanges: isUploadingPictures || Object.keys(changes).length > 0,
    isPartialSave,
    setText,
    save,
  };
}
