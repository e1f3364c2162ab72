import { useTranslation } from '@/i18n/i18n';
import type { RestaurantRecord } from '@/state/records/restaurant';

import { ChooseRestaurantCard } from './ChooseRestaurantCard';
import type { ChooseRestaurant } from './chooseRestaurant';
import { SourceSection } from './SourceSection';

interface Props {
  restaurants: RestaurantRecord[];
  chooseRestaurant: ChooseRestaurant;
}

export function RecentlyReviewedRestaurants({ restaurants, chooseRestaurant }: Props) {
  const { t } = useTranslation('post.recentlyReviewedRestaurants');
  return (
    <SourceSection title={t('title')}>
      {restaurants.map((restaurant) => (
        <ChooseRestaurantCard
          chooseRestaurant={() => chooseRestaurant(restaurant, 'recent')}
          key={restaurant._id}
          restaurant={restaurant}
        />
      ))}
    </SourceSection>
  );
}
