import { RESET_COMPRESS_VIDEO } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

/** Removes the progress of a compression from the draft, unless that is about another video by now. */
export const endCompression =
  (tempID: number | undefined): AppThunk =>
  (dispatch, getState) => {
    const { compressVideo } = getState().reviews.generalPost;
    if (tempID !== undefined && compressVideo.tempID === tempID) dispatch({ type: RESET_COMPRESS_VIDEO });
  };
