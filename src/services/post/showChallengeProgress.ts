import { POST_REVIEW_COMPLETE } from '@/state/reviews/actionTypes';
import type { AppThunk, RootState } from '@/state/types';

import { setFields, selectDraft } from './draft';
import { formOf, isReview, type PostedPost, recordOf } from './outgoingPost';
import { showYouWillGetRewardSoon } from './showYouWillGetRewardSoon';

/** The country whose feed is shown; empty for anywhere. */
export const selectFeedCountry = ({ location }: RootState): string => location.country?.countryFeed ?? '';

/** The last step of a post: frees its draft and adds it to the lists. */
export const endPost =
  (post: PostedPost, hasDraft: boolean): AppThunk =>
  (dispatch, getState) => {
    const countryFeedCode = selectFeedCountry(getState());
    if (isReview(post)) void dispatch(showYouWillGetRewardSoon(post));
    if (hasDraft) dispatch(setFields(formOf(post), { loading: false }));
    dispatch({ type: POST_REVIEW_COMPLETE, data: recordOf(post), _id: post._id, countryFeedCode });
  };

/** Ends a review whose member was still being asked about the business when it was published. */
export const showChallengeProgress =
  ({ review }: { review: PostedPost }): AppThunk =>
  (dispatch, getState) => {
    const draft = selectDraft(getState(), formOf(review));
    // On a second press, the draft has ended already.
    const isOver = review.draftId !== undefined && review.draftId !== draft.draftId;
    if (!isOver) dispatch(endPost(review, draft._id === review._id));
  };
