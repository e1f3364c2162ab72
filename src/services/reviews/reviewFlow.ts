import type { DishRecord } from '@/state/records/dish';
import type { ProductRecord } from '@/state/records/product';
import {
  CLEAR_POST_STATE,
  PREPARE_REVIEW_FLOW_FOR_DISH_REVIEW,
  PREPARE_REVIEW_FLOW_FOR_PRODUCT_REVIEW,
} from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { keepDrafts } from '../post/keep';

/** Begins a review of a dish that is open on the screen, with its restaurant. */
export const prepareReviewFlowForDishReview =
  ({ dish }: { dish: Partial<DishRecord> }): AppThunk =>
  (dispatch) => {
    dispatch(keepDrafts());
    dispatch({ type: CLEAR_POST_STATE });
    dispatch({ type: PREPARE_REVIEW_FLOW_FOR_DISH_REVIEW, dish });
  };

/** Begins a review of a product that is open on the screen, or of another one of its brand. */
export const prepareReviewFlowForProductReview =
  ({ product }: { product: Partial<ProductRecord> }): AppThunk =>
  (dispatch) => {
    dispatch(keepDrafts());
    dispatch({ type: CLEAR_POST_STATE });
    dispatch({ type: PREPARE_REVIEW_FLOW_FOR_PRODUCT_REVIEW, product });
  };
