/*
 * Uploads one photo of a draft in two steps: the image service takes the file, then `register`
 * gets its path and id. A failure of either step is caught here, so callers learn of it through
 * `onError` and not from the promise.
 */
import axios from 'axios';

import type { AppThunk } from '@/state/types';

import { getCloudflareImagePath, uploadImageCloudflare } from './cloudflare';
import { type MediaUpload, addUploadToDraft } from './itemUpload';
import { getMimeType } from './mediaKinds';

/** Sends a photo to the image service and makes it known to the API. */
export const uploadImageMedia =
  (request: MediaUpload): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { media, onError } = request;
    const upload = dispatch(addUploadToDraft(request));
    try {
      const { data } = await uploadImageCloudflare({
        media,
        onUploadProgress: upload.onProgress,
        cancelToken: upload.cancelToken,
      });
      const path = getCloudflareImagePath(data.result.variants);
      // Thrown inside the `try`, so an answer without a path is handled like a failed upload and
      // nothing is registered.
      if (!path) throw new Error('The photo has no public address');
      await upload.register({ path, public_id: data.result.id, type: getMimeType(media) });
    } catch (error) {
      // Cancelling, as `removeSingleMedia` does, must not lead to the dialog about failed uploads.
      if (!axios.isCancel(error) && upload.isAwaited()) onError?.();
    }
  };
