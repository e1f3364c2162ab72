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
  resetStorePhotos,
  choosePhotos,
  mergeStorePhotos,
  selectArePhotosPending,
  selectChosenPhotos,
} from './storePhotos';

type Text = 'name' | 'headline' | 'story';

const noStore: StoreRecord = {};

/**
 * The store in its editor: the record, which is read again since another phone may have changed it, with the unsaved
 * changes on top. The texts are part of this component's state. The photos and the backdrop are chosen on another
 * screen, so their changes are in the Redux store.
 */
export function useStoreDraft(userId: string) {
  const dispatch = useAppDispatch();
  useGetUserQuery({ id: userId }, { refetchOnMountOrArgChange: true });
  const store = useAppSelector((state) => selectUser(state, userId).store) ?? noStore;
  const { path: backdrop, isUploading } = useAppSelector((state) => state.storeFrontForm.backdrop);
  const isUploadingPictures = useAppSelector(selectArePhotosPending) || isUploading;
  /** Whether a picture was still being uploaded when the last save began, and so is not part of that save. */
  const [isPartialSave, setIsPartialSave] = useState(false);
  const images = useAppSelector(selectChosenPhotos);
  /** Replaces the pictures that the editor began with by those chosen since. */
  const withPictures = ({ images: _, backdrop: __, ...texts }: StoreRecord): StoreRecord => ({
    ...texts,
    ...(backdrop && { backdrop }),
    ...(images && { images }),
  });
  const [input, setInput, endSave] = useUnsaved('store', noStore, withPictures);
  const changes = changedFields(store, withPictures(input));

  // `input` has pictures only if it is left from an earlier save, which failed.
  const begin = useEffectEvent(() => {
    dispatch(setBackdropImage(input.backdrop ?? ''));
    dispatch(resetStorePhotos(store.images));
    if (input.images) dispatch(choosePhotos(input.images));
  });
  useEffect(() => begin(), []);
  useEffect(() => void dispatch(mergeStorePhotos(store.images)), [dispatch, store.images]);

  const setText = (field: Text, text: string) => {
    const isChange = text !== (store[field] ?? '');
    setInput(({ [field]: _, ...others }) => (isChange ? { ...others, [field]: text } : others));
  };

  const save = async (): Promise<boolean> => {
    setIsPartialSave(isUploadingPictures);
    const saved = await dispatch(saveStore(userId, changes));
    endSave(Boolean(saved));
    if (!saved) return false;
    // The form may stay open, in another tab. It has no changes left then.
    setInput({});
    if (isUploadingPictures) return true;
    dispatch(setBackdropImage(''));
    dispatch(resetStorePhotos(saved.images));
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
