import type { ProductRecord } from '@/state/records/product';

import { isProductVerifiedAndVegan } from './isProductVerifiedAndVegan';

/** Among five reviewers, somebody would have noticed that a product is not vegan. */
const isProbablyVegan = ({ vegType, reviews = 0 }: ProductRecord): boolean => vegType === 'vegan' && reviews >= 5;

export const isProductVegan = (product: ProductRecord): boolean =>
  isProductVerifiedAndVegan(product) || isProbablyVegan(product);
