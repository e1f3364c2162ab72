/*
 * Connects the restaurant to the shared EntityPage, which hands the record to both render
 * functions. The key remounts the dishes when the id changes, so that their state doesn't carry
 * over to another restaurant. Params may be missing, hence the empty default.
 */
import type { ScreenProps } from '@/navigation/routes';

import { EntityPage } from '../frame/EntityPage';
import { RestaurantDishes } from './RestaurantDishes';
import { restaurantKind } from './restaurantKind';
import { ReviewADishInRestaurantButton } from './ReviewADishInRestaurantButton';

/** The page of a restaurant, with its dishes. */
export function Restaurant({ route }: ScreenProps<'Restaurant'>) {
  const { restaurant: routeRecord, previousScreen } = route.params ?? {};
  return (
    <EntityPage
      renderFloating={(restaurant) => <ReviewADishInRestaurantButton restaurant={restaurant} />}
      kind={restaurantKind}
      previousScreen={previousScreen}
      routeRecord={routeRecord}
    >
      {(restaurant, page) => <RestaurantDishes key={restaurant._id} page={page} restaurant={restaurant} />}
    </EntityPage>
  );
}
