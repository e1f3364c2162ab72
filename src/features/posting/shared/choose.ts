import { dialogs } from '@/platform/dialogs';
import { subjectOf } from '@/services/post/subject';
import { fetchRestaurant } from '@/services/fetchRestaurant';
import { services } from '@/services/services';
import type { BrandRecord } from '@/state/records/brand';
import type { DishRecord } from '@/state/records/dish';
import type { ProductRecord } from '@/state/records/product';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { UPDATE_POST_FIELD } from '@/state/reviews/actionTypes';
import type { ReviewDraft } from '@/state/reviews/post';
import type { AppThunk } from '@/state/types';

/** Every choice removes the stars, which were for another dish or product. The text stays until its writer discards it. */
const noRating = { rating: {}, optionals: {} } satisfies Partial<ReviewDraft>;

const choose =
  (choice: Partial<ReviewDraft>): AppThunk =>
  (dispatch) => {
    dialogs.dismissKeyboard();
    for (const [category, value] of Object.entries({ ...choice, ...noRating })) {
      dispatch({ type: UPDATE_POST_FIELD, category, value });
    }
    dispatch(services.post.keepDrafts());
  };

/** Chooses the restaurant of a dish. Search hits lack some fields that a post needs, so the whole record is fetched. */
export const updatePostRestaurant =
  (restaurant: Partial<RestaurantRecord>): AppThunk =>
  (dispatch) => {
    dispatch(choose({ restaurant, brand: null, dish: null, product: null }));
    if (restaurant._id) void dispatch(fetchRestaurant(restaurant._id));
  };

/** Chooses the brand of a product. A new brand has no id yet, and neither have new dishes and products. */
export const updatePostBrand = (brand: Partial<BrandRecord>): AppThunk =>
  choose({ brand, restaurant: null, dish: null, product: null });

export const updatePostDish = (dish: Partial<DishRecord>): AppThunk => choose({ dish });

/** A known product has its own brand. A new one gets the brand that was chosen before. */
export const updatePostProduct =
  (product: Partial<ProductRecord>): AppThunk =>
  (dispatch, getState) => {
    const { brand = null } = subjectOf(getState().reviews.post);
    dispatch(choose(product._id ? { product } : { brand, product }));
  };
