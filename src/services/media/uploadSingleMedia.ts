import type { AppThunk } from '@/state/types';

import type { MediaUpload } from './itemUpload';
import { isVideo } from './mediaKinds';
import { uploadImageMedia } from './uploadImageMedia';
import { uploadVideoMedia } from './uploadVideoMedia';

/** Uploads an item. Its draft shows the progress; the promise only tells when it has ended. */
export const uploadSingleMedia = (request: MediaUpload): AppThunk<Promise<void>> =>
  isVideo(request.media) ? uploadVideoMedia(request) : uploadImageMedia(request);
