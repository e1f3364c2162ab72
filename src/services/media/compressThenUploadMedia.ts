/*
 * Turns a picked video into a smaller temporary file and passes that to the ordinary upload, while
 * the draft shows first one progress and then the other. A failed compression is reported through
 * `onError`; a video dropped meanwhile ends silently.
 */
import { COMPRESSING_VIDEO } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { compressVideo, removeTemporaryFiles } from './compressVideo';
import { endCompression } from './endCompression';
import type { MediaUpload } from './itemUpload';
import { selectIsPicked } from './mediaDraft';
import { uploadSingleMedia } from './uploadSingleMedia';

interface VideoUpload extends MediaUpload {
  media: MediaUpload['media'] & { image?: { filename?: string } };
}

/** Compresses a video, then uploads it, unless it has left its draft meanwhile. */
export const compressThenUploadMedia =
  ({ media, entityType, onError }: VideoUpload): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { tempID } = media;
    dispatch({ type: COMPRESSING_VIDEO, progress: 1, originalFilePath: media.image?.filename, tempID });
    try {
      const path = await compressVideo({ media });
      if (!selectIsPicked(getState(), entityType, tempID)) return;
      if (!path) {
        onError?.();
        return;
      }
      const upload = dispatch(uploadSingleMedia({ media: { ...media, path }, entityType, onError }));
      // From here on, the draft shows the progress of the upload instead.
      dispatch(endCompression(tempID));
      // Awaited inside the `try`, because the `finally` block deletes the file that is being sent.
      await upload;
    } finally {
      // Needed for the early returns and for errors, which skip the call above.
      dispatch(endCompression(tempID));
      await removeTemporaryFiles(tempID);
    }
  };
