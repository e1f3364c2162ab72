import { POST_REVIEW_COMPLETE } from '@/state/reviews/actionTypes';
import type { AppThunk, RootState } from '@/state/types';

import { setFields, selectDraft } from './draft';
import { isReview, newDraftNameOf, type PostedPost, recordOf } from './outgoingPost';
import { showYouWillGetRewardSoon } from './showYouWillGetRewardSoon';

/** The country whose feed is shown; empty for anywhere. */
export const selectFeedCountry = ({ location }: RootState): string => location.country?.countryFeed ?? '';

/** The last step for a new post: unlocks its draft, shows what a review has earned, and adds the post to the lists. */
export const endPost =
  (post: PostedPost, hasDraft: boolean): AppThunk =>
  (dispatch, getState) => {
    const countryFeedCode = selectFeedCountry(getState());
    if (isReview(post)) void dispatch(showYouWillGetRewardSoon(post));
    if (hasDraft) dispatch(setFields(newDraftNameOf(post), { loading: false }));
    dispatch({ type: POST_REVIEW_COMPLETE, data: recordOf(post), _id: post._id, countryFeedCode });
  };

/**
 * Ends a review, and so shows what it has earned, after its member has answered the questions about the business. Only
 * for a review that was published while the questions were open: otherwise `sendPost` ends it.
 */
export const showChallengeProgress =
  ({ review }: { review: PostedPost }): AppThunk =>
  (dispatch, getState) => {
    const draft = selectDraft(getState(), newDraftNameOf(review));
    // A second quick press finds the review ended, and the next draft in its place.
    const hasEnded = review.draftId !== undefined && review.draftId !== draft.draftId;
    if (!hasEnded) dispatch(endPost(review, draft._id === review._id));
  };
