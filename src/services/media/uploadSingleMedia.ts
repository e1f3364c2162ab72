import type { AppThunk } from '@/state/types';

import type { MediaUpload } from './itemUpload';
import { isVideo } from './mediaKinds';
import { uploadImageMedia } from './uploadImageMedia';
import { uploadVideoMedia } from './uploadVideoMedia';

/** Starts an item's upload. Its draft follows how it goes on; the promise is for those who tidy up after it. */
export const uploadSingleMedia = (request: MediaUpload): AppThunk<Promise<void>> =>
  isVideo(request.media) ? uploadVideoMedia(request) : uploadImageMedia(request);
