/*
 * Tells whether a product is both verified and vegan; a missing `isVerified` counts as not
 * verified.
 */
import type { ProductRecord } from '@/state/records/product';

export const isProductVerifiedAndVegan = ({ isVerified, vegType }: ProductRecord): boolean =>
  isVerified === true && vegType === 'vegan';
