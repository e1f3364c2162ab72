import type { ScreenProps } from '@/navigation/routes';

import { EntityPage } from '../frame/EntityPage';
import { dishKind } from './dishKind';
import { DishReviews } from './DishReviews';

/** The page of a dish, with its photos and reviews. */
export function Dish({ route }: ScreenProps<'Dish'>) {
  const { dish: routeRecord, previousScreen } = route.params ?? {};
  return (
    <EntityPage kind={dishKind} previousScreen={previousScreen} routeRecord={routeRecord}>
      {(dish, page) => <DishReviews dish={dish} key={dish._id} page={page} />}
    </EntityPage>
  );
}
