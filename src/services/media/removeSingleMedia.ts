import type { Upload } from '@/state/reviews/media';
import type { AppThunk } from '@/state/types';

import { deleteReviewImage } from './deleteReviewImage';
import { endCompression } from './endCompression';
import { mediaActions, selectUpload } from './mediaDraft';

interface MediaRemoval {
  /** The draft's item, or the entry of an upload map with its key as `tempID`. */
  media: { _id?: string; tempID?: number | string } & Partial<Pick<Upload, 'cancelTokenSource'>>;
  entityType?: string;
  /** The `_id` of its uploaded record, where the caller knows it. */
  uploadedID?: string;
  /** Keep the uploaded record: the stored post still shows it. */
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
