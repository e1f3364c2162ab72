/*
 * Builds the body of a general post from the draft and sends it in one of two ways. A draft whose
 * `review` has an `_id` is a repost: it goes to `unsent` and then to `sendInBackground` under a
 * key of its own, and the draft's state stays as it is. Other drafts are marked as loading and
 * handed to `post.continueToPostReview`. Both ways share `buildPost`, and both return false
 * instead of a promise when they send nothing.
 */
import type { LanguageCode } from '@/app/constants/languageCodes';
import { ReviewType } from '@/app/constants/reviewType';
import { device } from '@/platform/device';
import type { ViewerRecord } from '@/state/records/user';
import type { AppThunk, GetState } from '@/state/types';

import { post } from './post';
import { setFields, repostKey, write } from './post/draft';
import { enterDraft, leaveDraft } from './post/formDraft';
import { keepVisitorsPost } from './post/visitorsPost';
import { getCountryName } from './post/getCountryName';
import { sendInBackground } from './post/offerUnsent';
import type { OutgoingPost } from './post/outgoingPost';
import { unsent } from './post/unsent';
import { isBeingSent } from './sending';

interface Request {
  generalPost: OutgoingPost;
  viewer: Partial<ViewerRecord>;
  token: string | null;
  language?: LanguageCode;
}

/** Turns the draft into what is sent. */
function buildPost({ generalPost, viewer }: Request, getState: GetState) {
  const { text, linkPreview, review, images = [], uploadedImages = {}, annotatedText, taggedEntities } = generalPost;
  return {
    platform: device.os,
    ...(text && { text: text.trim() }),
    linkPreview,
    ...(review && { review }),
    images,
    type: ReviewType.General,
    country: getCountryName(getState, viewer),
    currentStep: 'generalPost',
    uploadedImages,
    annotatedText,
    taggedEntities,
  };
}

/** Reposts a post to the member's followers. The draft that they may be writing is not touched. */
const repost =
  (request: Request, repostedId: string): AppThunk<Promise<void> | false> =>
  (dispatch, getState) => {
    const { viewer, language } = request;
    const { _id: owner = '' } = viewer;
    const key = repostKey(repostedId);
    // The key comes from the id of the reposted post, so a second press for the same post ends
    // here.
    if (isBeingSent(key)) return false;
    const review = buildPost(request, getState);
    const run = { owner, key, draftName: 'general' } as const;
    // Comes before the dispatch, with the same `run` and `review`, so that what is noted and what
    // is sent are one post.
    unsent.markSent(run, review);
    return dispatch(sendInBackground(run, { review, language }));
  };

/** Sends a general post. Returns false when nothing is sent: without a member, or while it is being sent already. */
const postGeneralPost =
  (request: Request): AppThunk<Promise<void> | false> =>
  (dispatch, getState) => {
    const { generalPost, viewer, token, language } = request;
    if (!viewer?._id || !token || !generalPost || generalPost.loading || generalPost.uploading) return false;
    const repostedId = generalPost.review?._id;
    if (repostedId) return dispatch(repost(request, repostedId));
    // The request holds the draft as the caller saw it, so the store is asked again. This comes
    // after the branch for reposts, which may go out while a draft is loading.
    if (getState().reviews.generalPost.loading) return false;
    dispatch(setFields('general', { loading: true }));
    return dispatch(post.continueToPostReview({ review: buildPost(request, getState), viewer, token, language }));
  };

/** General posts, as the services index offers them. */
export const generalPost = {
  enter: enterDraft('general'),
  keepVisitorsPost,
  leave: leaveDraft('general'),
  post: postGeneralPost,
  write: write('general'),
};
