import type { ProductRecord } from '@/state/records/product';

import { isProductVerifiedAndVegan } from './isProductVerifiedAndVegan';

/** With this many reviews, somebody would have noticed a mistake. */
const isVegan = ({ vegType, reviews = 0 }: ProductRecord): boolean => vegType === 'vegan' && reviews >= 5;

export const isProductVegan = (product: ProductRecord): boolean =>
  isProductVerifiedAndVegan(product) || isVegan(product);
