import type { ReviewEntry } from '@/state/reviews/all';

import { QuantityOptions } from '../form/QuantityOptions';

interface Props {
  listing: ReviewEntry;
  quantity: number;
  setQuantity: (quantity: number) => void;
}

/** How many to buy, where there are several left. */
export const ListingQuantity = ({ listing: { sales }, ...choice }: Props) =>
  sales?.status === 'on sale' ? (
    <QuantityOptions {...choice} hasMultipleQuantity={sales.hasMultipleQuantity} onReviewCard />
  ) : null;
