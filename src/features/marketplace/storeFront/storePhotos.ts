import { createSelector } from '@reduxjs/toolkit';

import { isSame } from '@/app/utils/changedFields';
import { hasPendingMedia, mediaActions } from '@/services/media/mediaDraft';
import { mergePhotos } from '@/services/post/edits';
import type { ImageRecord } from '@/state/records/image';
import { EDIT_LISTING } from '@/state/reviews/actionTypes';
import type { DraftImage } from '@/state/reviews/media';
import type { AppAction, AppThunk, RootState } from '@/state/types';

/**
 * The name of the draft for the photos of a member's shop. (Elsewhere, "the store" is that of Redux, here the shop.)
 */
export const STORE_PHOTOS = 'storePhotos';

/**
 * Begins the draft again with the photos that the shop has. The draft works like that of a listing, with its actions.
 */
export const resetStorePhotos = (images: readonly ImageRecord[] = []): AppAction => ({
  type: EDIT_LISTING,
  review: { images: [...images] },
  draft: STORE_PHOTOS,
});

export const choosePhotos = (images: ImageRecord[]): AppAction => mediaActions(STORE_PHOTOS).chooseImages({ images });

const isStored = (image: DraftImage): image is ImageRecord => Boolean(image._id);

/** The photos that the shop is to have, or undefined if the member has not changed them. */
export const selectChosenPhotos = createSelector(
  ({ reviews }: RootState) => reviews.storePhotos,
  ({ images = [], originalImages = [], uploadedImages = {} }): ImageRecord[] | undefined => {
    if (isSame(images, originalImages)) return undefined;
    // The shop's own photos come first, then the added ones. Photos that are still being uploaded are left out.
    const added = images
      .filter((image) => !isStored(image))
      .flatMap(({ tempID }) => uploadedImages[tempID ?? ''] ?? []);
    return [...images.filter(isStored), ...added];
  },
);

/** Whether a photo that was added is still on its way to the server. */
export const selectArePhotosPending = ({ reviews }: RootState): boolean => hasPendingMedia(reviews.storePhotos);

/** Adopts the shop's current photos, which another phone may have changed, but keeps the changes made in the editor. */
export const mergeStorePhotos =
  (images: ImageRecord[] = []): AppThunk =>
  (dispatch, getState) => {
    const { images: chosen, originalImages = [], uploadedImages } = getState().reviews.storePhotos;
    const knownIds = [...originalImages, ...Object.values(uploadedImages)].map(({ _id }) => _id);
    if (selectChosenPhotos(getState())) {
      dispatch(mediaActions(STORE_PHOTOS).setField('originalImages', images));
      dispatch(mediaActions(STORE_PHOTOS).chooseImages({ images: mergePhotos(chosen, knownIds, { images }) }));
    } else dispatch(resetStorePhotos(images));
  };
