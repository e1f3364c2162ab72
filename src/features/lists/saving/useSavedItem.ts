/*
 * Puts together the record that the saving screens show, from the route's parameters and the
 * store. The type picks both the parameter and the selector, and the id taken from the parameter
 * finds the stored record. If the route gives an id without a name, the record is fetched, and the
 * selector delivers it on a later render.
 */
import { useEffect, useEffectEvent } from 'react';

import { recordIdOf } from '@/app/utils/slugs';
import type { ScreenParams } from '@/navigation/screenParams';
import { services } from '@/services/services';
import { selectBrand } from '@/state/brands/selectors';
import { selectDish } from '@/state/dishes/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectProduct } from '@/state/products/selectors';
import type { SavedEntityType } from '@/state/records/collection';
import type { DishRecord } from '@/state/records/dish';
import type { ProductRecord } from '@/state/records/product';
import { selectRestaurant } from '@/state/restaurants/selectors';
import type { RootState } from '@/state/types';

/** What these screens show of a record that can be saved. */
export interface SavedItem extends Pick<ProductRecord, '_id' | 'name'> {
  image?: ProductRecord['image'];
  vegType?: ProductRecord['vegType'];
  isVerified?: boolean;
  restaurantNames?: DishRecord['restaurantNames'];
}

/**
 * The keys also serve as the list of valid types. Each selector has to return an object even for
 * an unknown id, because `stored._id` is read without a check.
 */
const selectors: Record<SavedEntityType, (state: RootState, id: string) => Partial<SavedItem>> = {
  brand: selectBrand,
  dish: selectDish,
  product: selectProduct,
  restaurant: selectRestaurant,
};

type ItemParams = Partial<Pick<NonNullable<ScreenParams['AddToCollection']>, SavedEntityType | 'type'>>;

/** The record that is being saved or removed. The route has it. After a reload in the browser, it is fetched. */
export function useSavedItem({ type: givenType = 'dish', ...givenItems }: ItemParams = {}) {
  // In a link, the type can be any text.
  const type = Object.hasOwn(selectors, givenType) ? givenType : 'dish';
  const dispatch = useAppDispatch();
  const given = givenItems[type] as Partial<SavedItem> | null | undefined;
  const id = recordIdOf(type, given) ?? '';
  const stored = useAppSelector((state) => selectors[type](state, id));
  // Looks only at the route, so a record without a name there is fetched even if the store has it.
  // Without an id there is nothing to ask for.
  const isUnknown = id !== '' && !given?.name;

  // An effect event sees the current type and id, so the effect can depend on `isUnknown` alone.
  const read = useEffectEvent(() => {
    const { brands, dishes, products, restaurants } = services;
    if (type === 'product') void dispatch(products.fetchOne({ _id: id }));
    else void dispatch({ brand: brands, dish: dishes, restaurant: restaurants }[type].fetchOne(id));
  });
  useEffect(() => {
    if (isUnknown) read();
  }, [isUnknown]);

  // Later spreads win: the route's values replace stored ones, and the empty name remains only if
  // neither has one. With `{ _id: '5' }` from the route and a stored name "Ramen", the item is
  // called "Ramen".
  const item: SavedItem = { name: '', ...stored, ...given, _id: stored._id ?? id };
  return { type, item };
}
