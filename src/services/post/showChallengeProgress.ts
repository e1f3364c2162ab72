import { POST_REVIEW_COMPLETE } from '@/state/reviews/actionTypes';
import type { AppThunk, RootState } from '@/state/types';

import { setFields, selectDraft } from './draft';
import { isReview, newDraftNameOf, type PostedPost, recordOf } from './outgoingPost';
import { showYouWillGetRewardSoon } from './showYouWillGetRewardSoon';

/** The country whose feed is shown; empty for anywhere. */
export const selectFeedCountry = ({ location }: RootState): string => location.country?.countryFeed ?? '';

/** The last step for a new post: unlocks its draft, adds it to the lists, and shows what it has earned. */
export const endPost =
  (post: PostedPost, hasDraft: boolean): AppThunk =>
  (dispatch, getState) => {
    const countryFeedCode = selectFeedCountry(getState());
    if (isReview(post)) void dispatch(showYouWillGetRewardSoon(post));
    if (hasDraft) dispatch(setFields(newDraftNameOf(post), { loading: false }));
    dispatch({ type: POST_REVIEW_COMPLETE, data: recordOf(post), _id: post._id, countryFeedCode });
  };

/** Called after the questions about the business that follow a review, if it was published while they were open. */
export const showChallengeProgress =
  ({ review }: { review: PostedPost }): AppThunk =>
  (dispatch, getState) => {
    const draft = selectDraft(getState(), newDraftNameOf(review));
    // On a second press, the draft is a new one already.
    const isOver = review.draftId !== undefined && review.draftId !== draft.draftId;
    if (!isOver) dispatch(endPost(review, draft._id === review._id));
  };
