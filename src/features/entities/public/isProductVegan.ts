import type { ProductRecord } from '@/state/records/product';

import { isProductVerifiedAndVegan } from './isProductVerifiedAndVegan';

/** Enough members have reviewed it to notice a mistake. */
const isVegan = ({ vegType, reviews = 0 }: ProductRecord): boolean => vegType === 'vegan' && reviews >= 5;

export const isProductVegan = (product: ProductRecord): boolean =>
  isProductVerifiedAndVegan(product) || isVegan(product);
