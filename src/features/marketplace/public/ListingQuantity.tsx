import type { ReviewEntry } from '@/state/reviews/all';

import { QuantityOptions } from '../form/QuantityOptions';

interface Props {
  listing: ReviewEntry;
  quantity: number;
  setQuantity: (quantity: number) => void;
}

/** Chooses how many pieces to buy, if there are several. */
export const ListingQuantity = ({ listing: { sales }, ...choice }: Props) =>
  sales?.status === 'on sale' ? (
    <QuantityOptions {...choice} hasMultipleQuantity={sales.hasMultipleQuantity} onReviewCard />
  ) : null;
