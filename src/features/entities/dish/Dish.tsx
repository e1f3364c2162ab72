import type { ScreenProps } from '@/navigation/routes';

import { EntityPage } from '../frame/EntityPage';
import { dishKind } from './dishKind';
import { DishReviews } from './DishReviews';

/** The page of a dish, with its photos and reviews. */
export function Dish({ route }: ScreenProps<'Dish'>) {
  const { dish: named, previousScreen } = route.params ?? {};
  return (
    <EntityPage kind={dishKind} named={named} previousScreen={previousScreen}>
      {(dish, page) => <DishReviews dish={dish} key={dish._id} page={page} />}
    </EntityPage>
  );
}
