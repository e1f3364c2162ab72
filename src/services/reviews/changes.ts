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

import { fetchImpact } from '../impact/fetchImpact';

/** Shows the like at once. A failed one stays until the review is fetched again. */
export const likeReview =
  ({ reviewID, toLike }: { reviewID?: string; toLike: boolean }): AppThunk<Promise<unknown> | false> =>
  (dispatch) => {
    if (!reviewID) return false;
    dispatch({ type: toLike ? LIKING_REVIEW : UNLIKING_REVIEW, reviewID });
    const send = async () => {
      const url = `${config.api.reviews}${pathSegment(reviewID)}/likes`;
      return http.request({ url, method: toLike ? 'post' : 'delete' });
    };
    return send().catch(() => undefined);
  };

interface CommentLike {
  type: 'like' | 'unlike';
  commentID: string;
  reviewID: string;
  viewerID: string;
}

/** Shows the change at once and takes it back when the request fails. */
export const likeComment =
  ({ type, ...comment }: CommentLike): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const show = (isLiked: boolean) =>
      dispatch({ type: isLiked ? LIKING_REVIEW_COMMENT : UNLIKING_REVIEW_COMMENT, ...comment });

    show(type === 'like');
    try {
      await http.put(`${config.api.reviews}comments/${pathSegment(comment.commentID)}/like`, { type });
    } catch {
      show(type !== 'like');
    }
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
    try {
      const { data } = await http.put(`${config.api.reviews}${pathSegment(reviewID)}/delete`);
      if (data?.success !== true) throw new Error('The server kept the review');
      dispatch({ type: DELETED_REVIEW, reviewID, viewerID, reviewType });
      void dispatch(fetchImpact());
    } catch {
      dispatch({ type: ERROR_DELETING_REVIEW, reviewID });
    }
  };
