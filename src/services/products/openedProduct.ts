import { ownEntry } from '@/state/ownEntry';
import type { RootState } from '@/state/types';

let opened = '';

/** The state keeps the shops of one product at a time: of the one whose page was looked at last. */
export const openProduct = (productId: string): void => {
  opened = productId;
};

/** Either id may be the short one of a link. */
export function isOpened({ products }: RootState, productId: string): boolean {
  const [one, other] = [opened, productId].map((id) => ownEntry(products.slug, id) ?? id);
  return one === other;
}
