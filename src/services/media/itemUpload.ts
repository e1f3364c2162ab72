import axios, { type AxiosProgressEvent, type CancelToken } from 'axios';

import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { ImageRecord } from '@/state/records/image';
import type { AppThunk } from '@/state/types';

import { deleteReviewImage } from './deleteReviewImage';
import { mediaActions, selectUpload } from './mediaDraft';

export interface MediaUpload {
  media: UploadableMedia;
  /** Which draft the item belongs to: "general", "sales", "storePhotos"; a review's otherwise. */
  entityType?: string;
  /** Called when the upload fails, unless the item was removed meanwhile. */
  onError?: () => void;
}

export interface UploadableMedia {
  tempID: number;
  path?: string;
  type?: string;
  filename?: string;
  modificationDate?: string;
}

interface ItemUpload {
  /** When it began, in milliseconds; a post orders its new photos by it. */
  timestamp: number;
  cancelToken: CancelToken;
  onProgress(event: AxiosProgressEvent): void;
  /** Makes the uploaded file known to the API and hands its record to the draft. */
  register(file: Partial<ImageRecord>): Promise<void>;
  /** Whether the draft still waits for this upload. */
  isAwaited(): boolean;
}

/**
 * Notes in the draft that an item is being uploaded, and returns what the caller needs to send the file. When the item
 * is removed from the draft, or the whole post discarded, the upload is cancelled.
 */
export const addUploadToDraft =
  ({ media: { tempID }, entityType }: MediaUpload): AppThunk<ItemUpload> =>
  (dispatch, getState) => {
    const actions = mediaActions(entityType);
    const timestamp = Date.now();
    const handle = axios.CancelToken.source();
    const cancelToken = handle.token;
    const isAwaited = () => selectUpload(getState(), entityType, tempID)?.cancelTokenSource === handle;
    const stopIfDropped = () => {
      if (!isAwaited()) handle.cancel();
      cancelToken.throwIfRequested();
    };

    dispatch(actions.started({ tempID, cancelTokenSource: handle }));
    return {
      timestamp,
      cancelToken,
      isAwaited,
      onProgress({ loaded, total }) {
        if (!isAwaited()) handle.cancel();
        else if (total) dispatch(actions.progressed({ tempID, progressRatio: loaded / total }));
      },
      async register(file) {
        stopIfDropped();
        const body = { platform: device.os, ...file };
        const { data } = await http.post<{ image?: ImageRecord }>(config.api.images, body, { cancelToken });
        if (isRefusal(data) || !data.image) throw new Error('The uploaded file was not registered');
        if (isAwaited()) dispatch(actions.registered({ tempID, data: { ...data.image, timestamp } }));
        else dispatch(deleteReviewImage(data.image));
      },
    };
  };
