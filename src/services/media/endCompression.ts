import { RESET_COMPRESS_VIDEO } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

/** Clears the draft's note of the video being compressed, unless another video has taken its place. */
export const endCompression =
  (tempID: number | undefined): AppThunk =>
  (dispatch, getState) => {
    const { compressVideo } = getState().reviews.generalPost;
    if (tempID !== undefined && compressVideo.tempID === tempID) dispatch({ type: RESET_COMPRESS_VIDEO });
  };
