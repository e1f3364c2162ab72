import { deleteReview, likeComment, likeReview } from './reviews/changes';
import { comment } from './reviews/comment';
import { fetchFeedTabReviews, getReviewsToOmitFromAsyncStorage, omitNextTime } from './reviews/feeds';
import { fetchDishReviews, fetchOne, fetchProductReviews, fetchTags } from './reviews/lists';
import { fetchPersonalisedFeedItems } from './reviews/personalisedFeed';
import { fetchProfileFeedReviews } from './reviews/profileReviews';
import { prepareReviewFlowForDishReview, prepareReviewFlowForProductReview } from './reviews/reviewFlow';
import { checkForTag, searchTagStuff } from './reviews/tagging';

/** Everything about reviews and posts, as the services index offers it. */
export const reviews = {
  checkForTag,
  comment,
  deleteReview,
  fetchDishReviews,
  fetchFeedTabReviews,
  fetchOne,
  fetchPersonalisedFeedItems,
  fetchProductReviews,
  fetchProfileFeedReviews,
  fetchTags,
  /** The ids of the posts that were seen already, and that the next feed leaves out. */
  getReviewsToOmitFromAsyncStorage,
  likeComment,
  likeReview,
  omitNextTime,
  prepareReviewFlowForDishReview,
  prepareReviewFlowForProductReview,
  /** Suggests members or hashtags for the tag that is being typed. */
  searchTagStuff,
};
