import { capitalizeString } from '@/app/utils/text';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { indexData, type RowPlace, sectionData, useOpenPage } from '../rowCard/rowTap';
import { Cell, CellName } from './Cell';

export function RestaurantInfo({ restaurant, ...place }: RowPlace & { restaurant: RestaurantRecord }) {
  const openPage = useOpenPage(place);
  const { _id, name, image } = restaurant;

  const navigateToRestaurant = () =>
    openPage({
      name: 'Restaurant',
      params: { restaurant },
      event: EVENT_NAMES.restaurant.tapRestaurant,
      data: { restaurant_id: _id, ...sectionData(place), ...indexData(place) },
    });

  return (
    <Cell image={image} isRaised onPress={navigateToRestaurant} placeholder="icon_restaurant_white">
      <CellName>{capitalizeString(name)}</CellName>
    </Cell>
  );
}
