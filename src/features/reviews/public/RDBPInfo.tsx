import { DishCard } from '@/features/entities/public/DishCard';
import { RestaurantCard } from '@/features/entities/public/RestaurantCard';
import { ReviewProductCard } from '@/features/entities/public/ReviewProductCard';
import type { ReviewEntry } from '@/state/reviews/all';

interface Props {
  review: ReviewEntry;
  /** Inside a repost, nothing can be saved to a list. */
  isRepost?: boolean;
}

/** The restaurant, dish or product that a review is about. "RDBP" is short for restaurant, dish, brand and product. */
export function RDBPInfo({ review: { _id, type, restaurant, dish, brand, product }, isRepost = false }: Props) {
  switch (type) {
    case 'restaurant':
      return restaurant ? <RestaurantCard restaurant={restaurant} /> : null;
    case 'dish':
      return <DishCard dish={dish} isRepost={isRepost} restaurant={restaurant} reviewId={_id} />;
    case 'product':
      return product ? (
        <ReviewProductCard brand={brand ?? product.brand} isRepost={isRepost} product={product} reviewId={_id} />
      ) : null;
    default:
      return null;
  }
}
