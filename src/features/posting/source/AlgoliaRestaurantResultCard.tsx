/*
 * Turns one restaurant hit into a result card with its address and its number of dish reviews.
 */
import { useTranslation } from '@/i18n/i18n';
import { counted } from '@/i18n/joinWords';

import { ResultCard, ResultLine } from './ResultCard';

/**
 * Only the name is certain, so code that shows a hit has to cope with a missing address, photo or
 * count.
 */
export interface FoundRestaurant {
  name: string;
  address?: string;
  imagePath?: string;
  dishReviews?: number;
}

interface Props {
  restaurant: FoundRestaurant;
  onPress: () => void;
}

export function AlgoliaRestaurantResultCard({ restaurant, onPress }: Props) {
  const { t } = useTranslation('app');
  // A hit without a count is shown as having 0 reviews.
  const { name, address, imagePath, dishReviews = 0 } = restaurant;
  return (
    <ResultCard imagePath={imagePath} name={name} onPress={onPress} placeholder="icon_restaurant_white">
      <ResultLine lines={2}>{address}</ResultLine>
      <ResultLine>{counted(dishReviews, t('reviews').toLowerCase())}</ResultLine>
    </ResultCard>
  );
}
