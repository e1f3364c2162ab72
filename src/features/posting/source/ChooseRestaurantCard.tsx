import type { RestaurantRecord } from '@/state/records/restaurant';

import { SourceCard } from './SourceCard';

interface Props {
  restaurant: Partial<RestaurantRecord>;
  chooseRestaurant: () => void;
}

export const ChooseRestaurantCard = ({ restaurant: { name = '', formatted_address }, chooseRestaurant }: Props) => (
  <SourceCard details={formatted_address} name={name} nameLines={2} onPress={chooseRestaurant} />
);
