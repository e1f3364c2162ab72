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

/** The stars of one dish or product do not hold for another. What was written stays: only its member throws it away. */
const unsaid = { rating: {}, optionals: {} } satisfies Partial<ReviewDraft>;

const choose =
  (choice: Partial<ReviewDraft>): AppThunk =>
  (dispatch) => {
    dialogs.dismissKeyboard();
    for (const [category, value] of Object.entries({ ...choice, ...unsaid })) {
      dispatch({ type: UPDATE_POST_FIELD, category, value });
    }
    dispatch(services.post.keepDrafts());
  };

/** Where the dish was eaten. Search hits lack some of what a post says of the place, so all of it is fetched. */
export const updatePostRestaurant =
  (restaurant: Partial<RestaurantRecord>): AppThunk =>
  (dispatch) => {
    dispatch(choose({ restaurant, brand: null, dish: null, product: null }));
    if (restaurant._id) void dispatch(fetchRestaurant(restaurant._id));
  };

/** Whose product it is. A brand that the member typed in has no id yet, and the same goes for what follows. */
export const updatePostBrand = (brand: Partial<BrandRecord>): AppThunk =>
  choose({ brand, restaurant: null, dish: null, product: null });

export const updatePostDish = (dish: Partial<DishRecord>): AppThunk => choose({ dish });

/** A known product brings its own brand along; a new one is of the brand whose list lacked it. */
export const updatePostProduct =
  (product: Partial<ProductRecord>): AppThunk =>
  (dispatch, getState) => {
    const { brand = null } = subjectOf(getState().reviews.post);
    dispatch(choose(product._id ? { product } : { brand, product }));
  };
