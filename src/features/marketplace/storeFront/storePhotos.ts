import { EDIT_LISTING } from '@/state/reviews/actionTypes';
import type { DraftImage } from '@/state/reviews/media';
import type { ImageRecord } from '@/state/records/image';
import type { AppAction, RootState } from '@/state/types';

/** The draft that holds the photos of the editor. */
export const STORE_PHOTOS = 'storePhotos';

export const beginWithPhotos = (images: ImageRecord[]): AppAction => ({
  type: EDIT_LISTING,
  review: { images },
  draft: STORE_PHOTOS,
});

const isStored = (image: DraftImage): image is ImageRecord => Boolean(image._id);

/** What would be saved now: the photos that the store has already, then the new ones that are on the server. */
export function selectSavablePhotos({ reviews }: RootState): ImageRecord[] {
  const { images = [], uploadedImages = {} } = reviews.storePhotos;
  const added = images.filter((image) => !isStored(image)).flatMap(({ tempID }) => uploadedImages[tempID ?? ''] ?? []);
  return [...images.filter(isStored), ...added];
}
