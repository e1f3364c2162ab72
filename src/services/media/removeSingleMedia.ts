import type { Upload } from '@/state/reviews/media';
import type { AppThunk } from '@/state/types';

import { deleteReviewImage } from './deleteReviewImage';
import { endCompression } from './endCompression';
import { mediaActions, selectUpload } from './mediaDraft';

interface MediaRemoval {
  /** The photo or video: any object that has its ids. */
  media: {
    /** The id of its record. New photos and videos of a draft have none. */
    _id?: string;
    /** Its id in the draft, as a text if it was read from the keys of `uploadingImages` or `uploadedImages`. */
    tempID?: number | string;
  } & Partial<Pick<Upload, 'cancelTokenSource'>>;
  entityType?: string;
  /** The id of the uploaded photo or video, if the caller knows it. */
  uploadedID?: string;
  /** Leaves the photo or video on the server, where the post still shows it. */
  doNotDelete?: boolean;
}

/** Removes a photo or video from its draft, whether it is uploaded already or not, and ends its upload. */
export const removeSingleMedia =
  ({ media, entityType, uploadedID, doNotDelete = false }: MediaRemoval): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { _id } = media;
    const tempID = media.tempID === undefined ? undefined : Number(media.tempID);
    const recordId = _id ?? uploadedID;
    if (recordId && !doNotDelete) dispatch(deleteReviewImage({ _id: recordId }));

    const upload = media.cancelTokenSource ?? selectUpload(getState(), entityType, tempID)?.cancelTokenSource;
    upload?.cancel();
    dispatch(mediaActions(entityType).removed({ tempID, _id }));
    dispatch(endCompression(tempID));
  };
