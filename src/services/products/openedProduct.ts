import { longIdOf } from '@/state/records/entityTable';
import type { RootState } from '@/state/types';

let opened = '';

/** The state keeps the shops of one product at a time: of the one whose page was looked at last. */
export const openProduct = (productId: string): void => {
  opened = productId;
};

/** Either id may be the short one of a link. */
export const isOpened = ({ products }: RootState, productId: string): boolean =>
  longIdOf(products.slug, opened) === longIdOf(products.slug, productId);
