import { ReviewType } from '@/app/constants/reviewType';
import { UPDATE_BRAND_PROVIDED_INFO_FIELD, UPDATE_RESTAURANT_PROVIDED_INFO_FIELD } from '@/state/app/actionTypes';

import { LOG_OUT } from '../auth/actionTypes';
import type { BrandRecord } from '../records/brand';
import type { DishRecord } from '../records/dish';
import type { ProductRecord } from '../records/product';
import type { RestaurantRecord } from '../records/restaurant';
import type { ReviewRating, ReviewRecord } from '../records/review';
import type { ReviewsAction } from './actions';
import * as types from './actionTypes';
import { emptyDraft, isDraftOf, newDraft, type PostDraft, withCreated, withField } from './drafts';
import * as media from './media';

interface OwnFields extends PostDraft {
  type: '' | ReviewType;
  restaurant: Partial<RestaurantRecord> | null;
  /** Without an `_id` if the member has typed in a new one; the same goes for brand and product. */
  dish: Partial<DishRecord> | null;
  brand: Partial<BrandRecord> | null;
  product: Partial<ProductRecord> | null;
  rating: ReviewRating;
  optionals: Record<string, unknown>;
  /** How many of its photos have been sent with the post. */
  photosUploaded: number;
  /** What the member tells about the business after posting. */
  providedInfo: Record<string, unknown> & { feedback: string; isPoked: boolean };
  /** The example in the empty text box, chosen once for each review. */
  placeholderReview: string;
}

/** The dish or product review being written. Once it is on the server, its record is merged into the draft. */
export type ReviewDraft = OwnFields & Partial<Omit<ReviewRecord, keyof OwnFields>>;

const emptyReview: ReviewDraft = {
  ...emptyDraft,
  type: '',
  restaurant: null,
  dish: null,
  brand: null,
  product: null,
  rating: {},
  optionals: {},
  photosUploaded: 0,
  providedInfo: { feedback: '', isPoked: false },
  placeholderReview: '',
};

export function post(state: ReviewDraft = newDraft(emptyReview), action: ReviewsAction): ReviewDraft {
  switch (action.type) {
    case types.UPDATE_POST_FIELD:
      return withField(state, action);
    case types.PREPARE_REVIEW_FLOW_FOR_DISH_REVIEW: {
      const { dish } = action;
      return { ...state, type: ReviewType.Dish, restaurant: dish.restaurant ?? null, dish };
    }
    case types.PREPARE_REVIEW_FLOW_FOR_PRODUCT_REVIEW: {
      const { product } = action;
      return { ...state, type: ReviewType.Product, brand: product.brand ?? null, product };
    }
    case types.INITIALIZE_PLACEHOLDER_REVIEW:
      return { ...state, placeholderReview: action.placeholderReview };
    case UPDATE_BRAND_PROVIDED_INFO_FIELD:
    case UPDATE_RESTAURANT_PROVIDED_INFO_FIELD:
      return { ...state, providedInfo: { ...state.providedInfo, [action.category]: action.value } };

    case types.UPDATE_POST_IMAGES:
      return media.imagesChosen(state, action);
    case types.UPLOADING_SINGLE_PHOTO:
      return media.uploadStarted(state, action);
    case types.UPDATE_UPLOAD_PROGRESS_SINGLE_PHOTO:
      return media.uploadProgressed(state, action);
    case types.UPLOADED_SINGLE_PHOTO:
      return media.uploadEnded(state, action);
    case types.REMOVE_SINGLE_MEDIA:
      return media.mediaRemoved(state, action);
    case types.POST_PHOTO_UPLOADED:
      return { ...state, photosUploaded: state.photosUploaded + 1 };

    case types.UPLOADED_REVIEW:
      return { ...withCreated(state, action.createdReview), providedInfo: { ...state.providedInfo } };
    case types.POST_REVIEW_COMPLETE:
      return isDraftOf(state, action.data) ? newDraft(emptyReview) : state;
    case types.EDIT_REVIEW_COMPLETE:
      return media.withOwnUploads(state);
    case types.CLEAR_POST_STATE:
    case LOG_OUT:
      return newDraft(emptyReview);
    default:
      return state;
  }
}
