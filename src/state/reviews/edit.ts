/*
 * Holds the review being edited along with the state of its photo uploads. Opening the form copies
 * the review in and notes its original values; field changes then go through `withField` and photo
 * actions through the steps in `media`, so each case returns a new state instead of changing the
 * old one. Completing or cancelling drops it all.
 */
import { LOG_OUT } from '../auth/actionTypes';
import type { ReviewRecord } from '../records/review';
import type { ReviewsAction } from './actions';
import * as types from './actionTypes';
import { type Originals, originalFieldsOf, type PostDraft, withField } from './drafts';
import * as media from './media';

/** The review being edited. If there is none, only `images` is set; after an edit, nothing is. */
export type ReviewEditDraft = Partial<PostDraft> &
  Partial<Omit<ReviewRecord, keyof PostDraft>> &
  Originals & { original?: Pick<ReviewRecord, 'rating' | 'sustainabilityLabels'> };

const noReview: ReviewEditDraft = { images: [] };

export function edit(state: ReviewEditDraft = noReview, action: ReviewsAction): ReviewEditDraft {
  switch (action.type) {
    case types.EDIT_REVIEW: {
      // `originalFieldsOf` covers the text and the images; these two have to be kept here in
      // addition.
      const { rating, sustainabilityLabels } = action.review;
      // The order matters: the fields after the spreads win, so no old errors or uploads get in
      // with the review.
      return {
        ...action.review,
        ...originalFieldsOf(action.review),
        original: { rating, sustainabilityLabels },
        errors: {},
        uploadedImages: {},
        uploadingImages: {},
        imagesNodes: [],
        cameraPhoto: null,
      };
    }
    case types.UPDATE_EDIT_FIELD:
      return withField(state, action);
    case types.UPDATE_EDIT_IMAGES:
      return media.imagesChosen(state, action);
    case types.UPLOADING_SINGLE_PHOTO:
      return media.uploadStarted(state, action);
    case types.UPDATE_UPLOAD_PROGRESS_SINGLE_PHOTO:
      return media.uploadProgressed(state, action);
    case types.UPLOADED_SINGLE_PHOTO:
      return media.uploadEnded(state, action);
    case types.REMOVE_SINGLE_MEDIA:
      return media.mediaRemoved(state, action);
    case types.EDIT_REVIEW_COMPLETE:
    case types.CANCEL_EDIT_REVIEW:
      return {};
    case LOG_OUT:
      return noReview;
    default:
      return state;
  }
}
