import { getTagsToSend } from '@/app/utils/annotatedText';
import { device } from '@/platform/device';
import type { BrandRecord } from '@/state/records/brand';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { ViewerRecord } from '@/state/records/user';
import type { ReviewEntry } from '@/state/reviews/all';
import type { AppThunk } from '@/state/types';

import { postComment } from '../postComment';

interface CommentRequest {
  /** The review with the comment that was typed, and what that one answers. */
  review?: ReviewEntry;
  viewer?: Partial<ViewerRecord>;
  /** The business in whose name the viewer writes. */
  restaurant?: RestaurantRecord;
  brand?: BrandRecord;
}

/** Replies are one level deep: an answer to a reply stands under the reply's own comment. */
function commentBody({ review = {}, restaurant, brand }: CommentRequest) {
  const { _id, comment, responseTo, commentAnnotatedText } = review;
  return {
    review: _id,
    text: comment,
    ...(restaurant && { restaurant: restaurant._id }),
    ...(brand && { brand: brand._id }),
    ...(responseTo && { responseTo: responseTo.responseTo ?? responseTo._id }),
    receiver: (responseTo ?? review).user?._id,
    platform: device.os,
    likes: [],
    ...(commentAnnotatedText && {
      annotatedText: commentAnnotatedText,
      taggedEntities: getTagsToSend(commentAnnotatedText),
    }),
  };
}

/** Posts the typed comment, and tells whether it was accepted. */
export const comment = (request: CommentRequest): AppThunk<Promise<boolean>> => {
  const { review = {}, viewer, restaurant, brand } = request;
  const business = { ...(restaurant && { restaurant }), ...(brand && { brand }) };
  return postComment({ type: 'reviews', item: review, viewer, body: commentBody(request), business });
};
