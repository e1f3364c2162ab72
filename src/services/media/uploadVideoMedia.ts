/*
 * Uploads one video of a draft: a form with the file goes to the video service, and the address
 * and measurements in its answer go to `register`. The entry from `addUploadToDraft` links the
 * steps, as it supplies the timestamp, the cancel token and the progress callback. A trace runs
 * alongside and is finished on every way out of the `try`. Errors are caught, so callers hear of
 * them through `onError`.
 */
import axios from 'axios';

import { logException } from '@/api/errors';
import { outsideHttp } from '@/api/http';
import { currentSession } from '@/api/session/session';
import { config } from '@/app/config';
import { files } from '@/platform/files';
import { settings } from '@/platform/settings';
import { tracing } from '@/platform/tracing';
import type { AppThunk } from '@/state/types';

import { type MediaUpload, addUploadToDraft } from './itemUpload';
import { getMimeType } from './mediaKinds';

interface UploadedVideo {
  secure_url: string;
  public_id: string;
  duration: number;
  width: number;
  height: number;
  bytes: number;
  format: string;
}

const headers = { 'X-Requested-With': 'XMLHttpRequest', 'Content-Type': 'multipart/form-data' };

async function videoForm({ path = '', modificationDate, ...media }: MediaUpload['media'], timestamp: number) {
  const form = new FormData();
  const type = getMimeType(media);
  // `||` also replaces an empty `modificationDate`, so the file part has a name in any case.
  form.append('file', await files.filePart({ path, type, name: modificationDate || 'cameraPhoto' }));
  form.append('upload_preset', config.keys.CLOUDINARY_PRESET_VIDEO);
  form.append('api_key', config.keys.CLOUDINARY_API_KEY);
  // The division keeps fractions: a timestamp of 1500 is sent as "1.5".
  form.append('timestamp', String(timestamp / 1000));
  return form;
}

/** The service delivers a still picture of a video under the same address with this ending. */
const stillOf = (video: string) => video.replace(/\.[^.]*$/, '.jpg');

/** Sends a video to the video service and makes it known to the API. */
export const uploadVideoMedia =
  (request: MediaUpload): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { media, onError } = request;
    const transaction = tracing.startTransaction({ name: 'videoUpload' });
    const span = transaction.startChild({
      op: 'track time to upload',
      description: 'cloudinary video upload',
      data: { path: media.path ?? '' },
    });
    // Read before the first `await`, so the upload stays tied to the session in which it began.
    const { signal } = currentSession();
    const upload = dispatch(addUploadToDraft(request));
    try {
      const { data } = await outsideHttp.post<UploadedVideo>(
        settings.videoUploadUrl,
        await videoForm(media, upload.timestamp),
        {
          headers,
          cancelToken: upload.cancelToken,
          signal,
          onUploadProgress(event) {
            // `total` can be missing; the progress is passed on even then.
            if (event.total) span.setData('video size in bytes', event.total);
            upload.onProgress(event);
          },
        },
      );
      const { secure_url, public_id, duration, width, height, bytes, format } = data;
      span.setData('cloudinary upload url', secure_url);
      // The draft's `path` is the still picture and the video has its own: `a/b.mp4` is registered
      // with `a/b.jpg` as `path`.
      await upload.register({
        path: stillOf(secure_url),
        video: { path: secure_url, duration, width, height, fileSize: bytes, format },
        public_id,
        type: 'video/mp4',
      });
      span.setData('post v1/images', 'ok');
      span.setStatus('ok');
    } catch (error) {
      // `finally` still runs after this return, so a cancelled upload ends its trace without an
      // error status or a log entry.
      if (axios.isCancel(error) || !upload.isAwaited()) return;
      span.setStatus('unknown_error');
      logException(error);
      onError?.();
    } finally {
      span.finish();
      transaction.finish();
    }
  };
