import { useState } from 'react';

import { byPage, type Pages } from '@/components/longList/pages';
import { usePages } from '@/components/longList/usePages';
import { getRestaurantDishes, type MenuDish } from '@/services/entityQueries';
import { useAppDispatch } from '@/state/hooks';
import type { AppDispatch } from '@/state/types';

/** The pages of a menu come from the query cache if they are there. After `renew` they are fetched again. */
function menuPages(restaurantId: string, dispatch: AppDispatch) {
  let forceRefetch = false;
  return {
    fetchPage: byPage((page) =>
      dispatch(getRestaurantDishes.initiate({ restaurantId, page }, { subscribe: false, forceRefetch })).unwrap(),
    ),
    renew: () => {
      forceRefetch = true;
    },
  };
}

/** The dishes of a place that somebody has reviewed, the most reviewed ones first. */
export function useMenu(restaurantId: string): Pages<MenuDish> {
  const dispatch = useAppDispatch();
  const [{ fetchPage, renew }] = useState(() => menuPages(restaurantId, dispatch));
  const menu = usePages(fetchPage);
  const refresh = () => {
    renew();
    menu.refresh();
  };
  return { ...menu, refresh };
}
