import { config } from '@/app/config';
import { NavigationService } from '@/navigation/NavigationService';
import { write } from '@/services/post/draft';
import { subjectOf } from '@/services/post/subject';
import { services } from '@/services/services';
import { CHANGE_FEED_CATEGORY } from '@/state/reviews/actionTypes';
import type { ReviewDraft } from '@/state/reviews/post';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, screens } from '@/tracking/vocabulary';

import { givenAnswers } from './answers';

const { optionalsClosed, optionalsSubmitted } = events.action.specific.post;
const record = (action: string) => void sendEvent({ event: `${screens.postOptionals}_${categories.action}_${action}` });

/** Keeps the error messages of the draft: the form of a failed review must still say why. */
const writeReview: (draftId: number, input: Partial<ReviewDraft>) => AppThunk = write('post');

/**
 * Sends the answers. The draft loses them at once, so that the next try of a failed review does not send them again, and
 * gets them back if they do not arrive.
 */
const sendAnswers =
  (post: ReviewDraft): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { restaurant, brand, product } = subjectOf(post);
    const answers = { source: 'review', providedInfo: givenAnswers(post.providedInfo) };
    const noAnswers = { feedback: '', isPoked: false };
    dispatch(writeReview(post.draftId, { providedInfo: noAnswers }));
    record(optionalsSubmitted);
    const ids = { restaurantID: restaurant?._id, viewerID: selectViewerId(getState()) };
    const haveArrived = await dispatch(
      post.type === 'dish'
        ? services.restaurants.submitProvidedInfo({ ...ids, ...answers })
        : services.brands.submitProvidedInfo({ brandID: brand?._id, productID: product?._id, ...answers }),
    );
    // The member may have answered again meanwhile, or begun another review.
    if (!haveArrived && getState().reviews.post.providedInfo === noAnswers)
      dispatch(writeReview(post.draftId, { providedInfo: post.providedInfo }));
  };

/**
 * Leaves the questions for the feed, with or without sending the answers. If the review has been posted meanwhile, this
 * also adds it to the lists and shows its reward. Otherwise, both follow once the review has been sent. If the review has
 * failed, the server does not know a new brand yet, and the answers about the brand are kept for the next try.
 */
export const leaveQuestions =
  ({ withAnswers }: { withAnswers: boolean }): AppThunk =>
  (dispatch, getState) => {
    const { post } = getState().reviews;
    // Only a review that the server has created has an author.
    const postId = !post.loading && post.user && post._id;
    dispatch({ type: CHANGE_FEED_CATEGORY, category: config.feedTypes.following });
    NavigationService.resetToFeed();
    if (withAnswers && subjectOf(post).source?._id) void dispatch(sendAnswers(post));
    else record(optionalsClosed);
    if (postId) dispatch(services.post.showChallengeProgress({ review: { ...post, _id: postId } }));
    dispatch(services.post.offerUnsent('post'));
  };
