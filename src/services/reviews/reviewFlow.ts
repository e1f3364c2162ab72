import type { DishRecord } from '@/state/records/dish';
import type { ProductRecord } from '@/state/records/product';
import {
  CLEAR_POST_STATE,
  PREPARE_REVIEW_FLOW_FOR_DISH_REVIEW,
  PREPARE_REVIEW_FLOW_FOR_PRODUCT_REVIEW,
} from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { keepDrafts } from '../post/keepDrafts';

/** Empties the draft for a new review. What was in it is stored first, so that its member can resume it later. */
const clearDraft = (): AppThunk => (dispatch) => {
  dispatch(keepDrafts());
  dispatch({ type: CLEAR_POST_STATE });
};

/**
 * Begins a review on the page of a dish or a restaurant. On that of a restaurant, `dish` has nothing but `restaurant`.
 */
export const prepareReviewFlowForDishReview =
  ({ dish }: { dish: Partial<DishRecord> }): AppThunk =>
  (dispatch) => {
    dispatch(clearDraft());
    dispatch({ type: PREPARE_REVIEW_FLOW_FOR_DISH_REVIEW, dish });
  };

/** Begins a review on the page of a product or a brand. On that of a brand, `product` has nothing but `brand`. */
export const prepareReviewFlowForProductReview =
  ({ product }: { product: Partial<ProductRecord> }): AppThunk =>
  (dispatch) => {
    dispatch(clearDraft());
    dispatch({ type: PREPARE_REVIEW_FLOW_FOR_PRODUCT_REVIEW, product });
  };
