import { createSelector } from '@reduxjs/toolkit';

import { isSame } from '@/app/utils/changedFields';
import { hasPendingMedia, mediaActions } from '@/services/media/mediaDraft';
import { withNews } from '@/services/post/edits';
import type { ImageRecord } from '@/state/records/image';
import { EDIT_LISTING } from '@/state/reviews/actionTypes';
import type { DraftImage } from '@/state/reviews/media';
import type { AppAction, AppThunk, RootState } from '@/state/types';

/** The draft that holds the photos of the editor. */
export const STORE_PHOTOS = 'storePhotos';

export const beginWithPhotos = (images: readonly ImageRecord[] = []): AppAction => ({
  type: EDIT_LISTING,
  review: { images: [...images] },
  draft: STORE_PHOTOS,
});

export const choosePhotos = (images: ImageRecord[]): AppAction => mediaActions(STORE_PHOTOS).chooseImages({ images });

const isStored = (image: DraftImage): image is ImageRecord => Boolean(image._id);

/** What the store is to show instead of its photos; nothing while nobody has chosen others. */
export const selectChosenPhotos = createSelector(
  ({ reviews }: RootState) => reviews.storePhotos,
  ({ images = [], originalImages = [], uploadedImages = {} }): ImageRecord[] | undefined => {
    if (isSame(images, originalImages)) return undefined;
    // Those that the store has already come first. What is not on the server yet cannot be saved.
    const added = images
      .filter((image) => !isStored(image))
      .flatMap(({ tempID }) => uploadedImages[tempID ?? ''] ?? []);
    return [...images.filter(isStored), ...added];
  },
);

/** Whether a photo that was added is still on its way to the server. */
export const selectArePhotosPending = ({ reviews }: RootState): boolean => hasPendingMedia(reviews.storePhotos);

/** The store has other photos now. Those that its member has chosen follow, and keep what was added and taken out here. */
export const followPhotos =
  (images: ImageRecord[] = []): AppThunk =>
  (dispatch, getState) => {
    const { images: chosen, originalImages = [], uploadedImages } = getState().reviews.storePhotos;
    const known = [...originalImages, ...Object.values(uploadedImages)].map(({ _id }) => _id);
    if (selectChosenPhotos(getState())) {
      dispatch(mediaActions(STORE_PHOTOS).setField('originalImages', images));
      dispatch(mediaActions(STORE_PHOTOS).chooseImages({ images: withNews(chosen, known, { images }) }));
    } else dispatch(beginWithPhotos(images));
  };
