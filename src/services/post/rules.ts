import { config } from '@/app/config';
import { ReviewType } from '@/app/constants/reviewType';
import { i18n } from '@/i18n/i18n';
import { getEntry } from '@/state/getEntry';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { RootState } from '@/state/types';

import type { OutgoingPost } from './outgoingPost';

type Reviewed = Pick<OutgoingPost, 'type' | 'product' | 'brand' | 'rating'>;

/**
 * Whether a review is about food: a dish, or a product of the food category. If the category's id is missing, its title
 * decides. A deleted product has neither, so the ratings decide: only food has one for taste.
 */
export function isFood({ type, product, brand, rating }: Reviewed): boolean {
  if (type === ReviewType.Dish) return true;
  const topCategory = product?.categories?.[0] ?? brand?.categories?.[0];
  if (topCategory) return topCategory === config.foodL1CategoryId;
  const title = product?.category ?? brand?.category;
  return title ? title.toLowerCase() === 'food' : Boolean(rating?.taste);
}

/** The names of the ratings that a review needs: five for food, only `overall` for anything else. */
export const ratingKeys = (review: Reviewed) => (isFood(review) ? config.reviews.food : config.reviews.other);

/** The mean of the five ratings of food, or the only rating of anything else. */
export function overallOf(review: Reviewed): number | undefined {
  const { rating = {} } = review;
  const stars = ratingKeys(review).map((key) => rating[key]);
  const mean = stars.reduce<number>((sum, value) => sum + (value ?? NaN), 0) / stars.length;
  return Number.isNaN(mean) ? rating.overall : mean;
}

export const MINIMUM_CHARACTERS = 50;

type Messages = Partial<Record<'images' | 'ratings' | 'text', string>>;

/** What a new review still lacks, as the `errors` of its draft. */
export function findReviewErrors(draft: OutgoingPost, text: string): Messages {
  const isRated = ratingKeys(draft).every((key) => draft.rating?.[key]);
  return {
    ...(!draft.images?.length && { images: i18n.t('post.errors.images') }),
    ...(!isRated && { ratings: i18n.t('post.errors.ratings') }),
    ...(text.trim().length < MINIMUM_CHARACTERS && { text: i18n.t('post.errors.characters') }),
  };
}

/** What an edited review still lacks. Spaces at its ends count. Ratings are not checked: an edit cannot remove them. */
export const findEditErrors = ({ images }: OutgoingPost, text: string): Messages => ({
  ...(!images?.length && { images: i18n.t('post.errors.images') }),
  ...(text.length < MINIMUM_CHARACTERS && { text: i18n.t('review.minimumChar') }),
});

/** Search hits lack the country and the address. The record in the state has them, once it was fetched. */
export function selectFullRestaurant(
  { restaurants }: RootState,
  restaurant: OutgoingPost['restaurant'],
): Partial<RestaurantRecord> | null | undefined {
  const record = getEntry(restaurants.all, restaurant?._id ?? '');
  return record?._id ? (record as Partial<RestaurantRecord>) : restaurant;
}
