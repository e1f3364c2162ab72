import { ReviewType } from '@/app/constants/reviewType';
import type { BrandRecord } from '@/state/records/brand';
import type { ProductRecord } from '@/state/records/product';

import type { OutgoingPost } from './outgoingPost';

type Subject = { [Field in 'restaurant' | 'dish' | 'brand' | 'product']?: NonNullable<OutgoingPost[Field]> };

/** Drops an empty choice. A new dish, brand or product has a name, but no id yet. */
const chosen = <Thing extends { _id?: string; name?: string }>(thing: Thing | null | undefined): Thing | undefined =>
  thing?._id || thing?.name ? thing : undefined;

/** The brand of a known product. Search hits have only its id and name. */
const brandOf = ({ _id, brand, brandId, brandName }: Partial<ProductRecord>): Partial<BrandRecord> | undefined =>
  _id ? (brand ?? (brandId ? { _id: brandId, name: brandName } : undefined)) : undefined;

function chosenSubject({ type, restaurant, dish, brand, product }: OutgoingPost): Subject {
  if (type === ReviewType.Dish) return { restaurant: chosen(restaurant), dish: chosen(dish) };
  if (type !== ReviewType.Product) return {};
  // A known product brings its own brand along, whatever was chosen on the way to it.
  return { brand: brandOf(product ?? {}) ?? chosen(brand), product: chosen(product) };
}

/**
 * What a review is about, as far as it is chosen. `source` is the restaurant or brand, `item` the dish or product. What
 * was chosen for a review of the other kind does not count.
 */
export function subjectOf(post: OutgoingPost) {
  const { restaurant, dish, brand, product } = chosenSubject(post);
  return { restaurant, dish, brand, product, source: restaurant ?? brand, item: dish ?? product };
}

/**
 * Whether `source` and `item` are both chosen. A review begun at a restaurant or a brand lacks the item, and one begun
 * at a dish may lack the restaurant.
 */
export function hasSubject(post: OutgoingPost): boolean {
  const { source, item } = subjectOf(post);
  return source !== undefined && item !== undefined;
}
