/*
 * Completes a comment draft with what the store knows about its review, namely the author and, for
 * a business, the restaurant or brand, and passes it to postComment.
 */
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { postComment } from '../comments/postComment';
import type { CommentDraft } from '../comments/unsent';

/** Posts a comment below a review or post, and resolves with whether it was accepted. */
export const comment =
  (draft: CommentDraft): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { itemId: review, isBusiness } = draft;
    // If the review is not in the store, the comment is posted without author and business.
    const { type, user, restaurant, brand } = selectReview(getState(), review) ?? {};
    const business = {
      ...(isBusiness && type === 'dish' && restaurant && { restaurant }),
      ...(isBusiness && type === 'product' && brand && { brand }),
    };
    // The request needs just the ids: { restaurant: { _id: 'r1' } } becomes { restaurant: 'r1' }.
    const ids = Object.fromEntries(Object.entries(business).map(([kind, { _id }]) => [kind, _id]));
    return dispatch(postComment({ comment: draft, author: user, fields: { review, likes: [], ...ids }, business }));
  };
