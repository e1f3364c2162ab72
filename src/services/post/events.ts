import { ReviewType } from '@/app/constants/reviewType';
import { getTagsFromText } from '@/app/utils/text';
import { marketing } from '@/platform/marketing';
import { selectProductCategories } from '@/state/categories/selectors';
import { referencedRecord } from '@/state/records/reference';
import type { ReviewRecord } from '@/state/records/review';
import type { RootState } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { MARKETING_EVENT_NAMES } from '@/tracking/marketingEventNames';
import { quietly } from '@/tracking/quietly';
import { screens } from '@/tracking/vocabulary';

import { type OutgoingPost, type PostedPost, recordOf, uploadsOf } from './outgoingPost';

const { submit_review, submit_post } = MARKETING_EVENT_NAMES.moEngage;

const track = (name: string, attributes: Record<string, unknown>) =>
  quietly(() => {
    const known = Object.entries(attributes).filter(([, value]) => value !== undefined);
    marketing.trackEvent(name, Object.fromEntries(known), { time_stamp: new Date().toISOString() });
  });

interface ProductCategories {
  /** The English names of the product's categories at the second and the third level. */
  category?: string;
  subcategory?: string;
}

const aboutProduct = ({ brand, product, rating }: OutgoingPost, { category, subcategory }: ProductCategories) => ({
  brand_id: brand?._id,
  brand_name: brand?.name,
  product_id: product?._id,
  product_name: product?.name,
  product_rating: product?.ratings?.average ?? rating?.overall,
  review_type: 'product',
  // Both of the first two levels get the second one.
  l1_category: category,
  l2_category: category,
  l3_category: subcategory,
});

const aboutDish = ({ restaurant, dish, rating }: OutgoingPost) => ({
  restaurant_id: restaurant?._id,
  restaurant_name: restaurant?.name,
  dish_id: dish?._id,
  dish_name: dish?.name,
  dish_cuisine: dish?.tags,
  dish_rating: dish?.ratings?.average ?? rating?.overall,
  dish_location_city: referencedRecord(dish?.restaurants?.[0])?.hexLocation?.city ?? undefined,
  review_type: 'dish',
});

/** Tells the marketing platform of a new review or listing. */
export function trackCreateReview(post: OutgoingPost, categories: ProductCategories): void {
  track(submit_review, {
    review_id: post._id,
    review_image: uploadsOf(post).map(({ path }) => path),
    hashtags: getTagsFromText(post.text).join(' '),
    ...(post.brand?._id && aboutProduct(post, categories)),
    ...(post.restaurant?._id && aboutDish(post)),
  });
}

/** Tells the marketing platform of a new general post. */
export function trackGeneralPostSubmitEvent({ _id, images, linkPreview, hashtags = [] }: Partial<ReviewRecord>): void {
  track(submit_post, {
    post_id: _id,
    has_image: Boolean(images?.length),
    has_link: Boolean(linkPreview?.url),
    hashtags: hashtags.join(' '),
  });
}

/** Tells the marketing platform of a new post of any kind. */
export function trackNewPost(state: RootState, post: PostedPost): void {
  if (post.type === ReviewType.General) {
    trackGeneralPostSubmitEvent(recordOf(post));
    return;
  }
  const [, second, third] = (post.type === ReviewType.Product && post.product?.categories) || [];
  const labelOf = (id = '') => selectProductCategories(state)[id]?.label?.en;
  trackCreateReview(post, { category: labelOf(second), subcategory: labelOf(third) });
}

/** Reports a press on a button that begins a post, in an empty tab of the member's profile. */
export const trackCreate = (event: string): void => void sendEvent({ event, data: { screen_name: screens.profile } });
