/*
 * Shows a restaurant as a raised grid cell that opens its page. It has no impression target, so it
 * takes nothing but the record and the row context.
 */
import { capitalizeString } from '@/app/utils/text';
import type { RestaurantRecord } from '@/state/records/restaurant';

import { pageOf } from '../rowCard/pageOf';
import { type RowContext, useOpenPage } from '../rowCard/rowTap';
import { Cell, CellName } from './Cell';

export function RestaurantInfo({ restaurant, ...context }: RowContext & { restaurant: RestaurantRecord }) {
  const openPage = useOpenPage(context);
  const { name, image } = restaurant;

  return (
    <Cell
      image={image}
      isRaised
      onPress={() => openPage(pageOf.restaurant(restaurant, context))}
      placeholder="icon_restaurant_white"
    >
      <CellName>{capitalizeString(name)}</CellName>
    </Cell>
  );
}
