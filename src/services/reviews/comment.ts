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

/** Posts the typed comment, and tells whether it was accepted. */
export const comment = ({ review = {}, viewer, restaurant, brand }: CommentRequest): AppThunk<Promise<boolean>> =>
  postComment({
    type: 'reviews',
    item: review,
    author: review.user,
    viewer,
    body: {
      review: review._id,
      likes: [],
      ...(restaurant && { restaurant: restaurant._id }),
      ...(brand && { brand: brand._id }),
    },
    business: { ...(restaurant && { restaurant }), ...(brand && { brand }) },
  });
