/*
 * Sends likes and deletions to the server and keeps the store in step with them. A like goes
 * through wish, which gets one function to show it, one to send it and one to look up what the
 * server has. A deletion goes through change and reaches the list of posts only once it is known
 * to have happened.
 */
import { isRefusal } from '@/api/answers';
import { Refusal } from '@/api/doubt';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import {
  DELETED_REVIEW,
  DELETING_REVIEW,
  ERROR_DELETING_REVIEW,
  LIKING_REVIEW,
  LIKING_REVIEW_COMMENT,
  UNLIKING_REVIEW,
  UNLIKING_REVIEW_COMMENT,
} from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { noteAcceptedChange } from '../acceptedChanges';
import { readComment } from '../comments/readComments';
import { change } from '../deed';
import { fetchImpact } from '../impact/fetchImpact';
import { wish } from '../lastWish';
import { isDeleted, readPosted } from '../post/posted';
import { runOf } from '../post/draft';
import { unsent } from '../post/unsent';

/** If it fails, the like stays on the screen until the review is fetched again. */
export const likeReview =
  ({ reviewID, toLike }: { reviewID?: string; toLike: boolean }): AppThunk<Promise<unknown> | false> =>
  (dispatch) => {
    if (!reviewID) return false;
    const show = (isLiked: boolean) => void dispatch({ type: isLiked ? LIKING_REVIEW : UNLIKING_REVIEW, reviewID });
    return wish({
      about: `like review ${reviewID}`,
      isOn: toLike,
      staysWhenFailed: true,
      show,
      async send(isLiked) {
        const url = `${config.api.reviews}${pathSegment(reviewID)}/likes`;
        await http.request({ url, method: isLiked ? 'post' : 'delete' });
        return true;
      },
      // Asks the server what it has, for when the outcome of a request is in doubt.
      look: async () => (await readPosted(reviewID)).isLiked,
    });
  };

interface CommentLike {
  type: 'like' | 'unlike';
  commentID: string;
  reviewID: string;
  viewerID: string;
}

export const likeComment =
  ({ type, ...comment }: CommentLike): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await wish({
      about: `like comment ${comment.commentID}`,
      isOn: type === 'like',
      show: (isLiked) => void dispatch({ type: isLiked ? LIKING_REVIEW_COMMENT : UNLIKING_REVIEW_COMMENT, ...comment }),
      async send(isLiked) {
        const url = `${config.api.reviews}comments/${pathSegment(comment.commentID)}/like`;
        const { data } = await http.put(url, { type: isLiked ? 'like' : 'unlike' });
        // A refusal can also arrive as an ordinary answer, so the body has to be checked as well.
        return !isRefusal(data);
      },
      // Gives undefined, not false, if the comment or its likes are missing: that is not the same
      // as "not liked".
      look: async () => (await readComment(comment.reviewID, comment.commentID))?.likes?.includes(comment.viewerID),
    });
  };

interface Deletion {
  reviewID?: string;
  viewerID?: string;
  /** "dish", "product", "general" or "sales". */
  reviewType: string;
}

export const deleteReview =
  ({ reviewID, viewerID, reviewType }: Deletion): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!reviewID || !viewerID) return;
    dispatch({ type: DELETING_REVIEW, reviewID });
    const deletion = change({
      about: `delete post ${reviewID}`,
      what: 'deleted',
      async send() {
        const { data } = await http.put(`${config.api.reviews}${pathSegment(reviewID)}/delete`);
        // Only success: true counts. An answer such as { err: 'Not now' } with status 200 ends
        // here.
        if (data?.success !== true) throw new Refusal('The server keeps the post');
        return true;
      },
      // A post that still exists gives undefined instead of false, so this reports nothing but a
      // finished deletion.
      look: async () => (await isDeleted(reviewID)) || undefined,
    });
    // Another phone may have been quicker.
    const isGone = await dispatch(deletion).then(
      () => true,
      () => isDeleted(reviewID).catch(() => false),
    );
    // If the last check fails too, the post counts as still there, and the viewer sees an error
    // instead of losing it from the screen.
    if (!isGone) {
      dispatch({ type: ERROR_DELETING_REVIEW, reviewID });
      return;
    }
    // From here on the post is known to be gone, so what is kept about it can be dropped.
    noteAcceptedChange(reviewID, {}, undefined);
    dispatch({ type: DELETED_REVIEW, reviewID, viewerID, reviewType });
    unsent.forget(runOf(viewerID, { _id: reviewID, type: reviewType }));
    void dispatch(fetchImpact());
  };
