import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { BrandRecord } from '@/state/records/brand';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { CommentRecord, TaggedEntity } from '@/state/records/review';
import type { ViewerRecord } from '@/state/records/user';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { updateField } from '../fetchData';

interface CommentRequest {
  /** The review with the comment that was typed, and what that one answers. */
  review?: ReviewEntry & { commentAnnotatedText?: string; commentTaggedEntities?: TaggedEntity[] };
  viewer?: Partial<ViewerRecord>;
  /** The business in whose name the viewer writes. */
  restaurant?: RestaurantRecord;
  brand?: BrandRecord;
}

/** Replies are one level deep: an answer to a reply stands under the reply's own comment. */
function commentBody({ review = {}, restaurant, brand }: CommentRequest) {
  const { _id, comment, responseTo, commentAnnotatedText, commentTaggedEntities } = review;
  return {
    review: _id,
    text: comment,
    ...(restaurant && { restaurant: restaurant._id }),
    ...(brand && { brand: brand._id }),
    ...(responseTo && { responseTo: responseTo.responseTo ?? responseTo._id }),
    receiver: (responseTo ?? review).user?._id,
    platform: device.os,
    likes: [],
    ...(commentAnnotatedText &&
      commentTaggedEntities && {
        annotatedText: commentAnnotatedText,
        taggedEntities: commentTaggedEntities,
      }),
  };
}

/** Posts the typed comment. What was typed stays until the server has accepted it. */
export const comment =
  (request: CommentRequest): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { review, viewer, restaurant, brand } = request;
    if (!viewer?._id || !review?._id || !review.comment?.trim() || review.isCommentLoading) return;
    const { _id } = review;
    // The screen may not have drawn the first press yet.
    if (selectReview(_id)(getState())?.isCommentLoading) return;
    const update = (value: ReviewEntry) => dispatch(updateField({ type: 'reviews', _id, value }));

    update({ isCommentLoading: true });
    try {
      const body = commentBody(request);
      const { data } = await http.put(`${config.api.reviews}${pathSegment(_id)}/comments`, body);
      update({ isCommentLoading: false });
      if (data?.success !== true) return;
      const posted = {
        ...body,
        _id: data._id,
        user: { _id: viewer._id, username: viewer.username, avatar: viewer.avatar },
        createdAt: new Date().toISOString(),
        ...(restaurant && { restaurant }),
        ...(brand && { brand }),
      } as CommentRecord;
      // Others may have written meanwhile.
      const comments = selectReview(_id)(getState())?.comments ?? review.comments ?? [];
      update({ comments: [...comments, posted], comment: '', responseTo: null });
    } catch {
      update({ isCommentLoading: false });
    }
  };
