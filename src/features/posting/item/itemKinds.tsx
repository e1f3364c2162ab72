/*
 * Two constants of one shape let the same search, list and suggestion code serve both dishes and
 * products. `useItemSearch` reads the stored search through `selectSearch`, writes the filter with
 * `updateQuery` and loads rows with `fetchPage`, while `DidYouMean` narrows what `selectItems`
 * returns and draws it with `renderCard`. The functions of one constant belong together: a query
 * written for dishes would not show up in the search read for products.
 */
import type { ReactElement } from 'react';

import type { Copy } from '@/i18n/copy';
import { services } from '@/services/services';
import type { AppAction } from '@/state/appAction';
import { UPDATE_DISHES_POST_QUERY } from '@/state/dishes/actionTypes';
import type { DishEntry } from '@/state/dishes/reducer';
import { selectFoundDishes } from '@/state/dishes/selectors';
import { UPDATE_PRODUCTS_POST_QUERY } from '@/state/products/actionTypes';
import type { ProductEntry } from '@/state/products/actions';
import { selectFoundProducts } from '@/state/products/selectors';
import type { ItemSearch } from '@/state/records/pagedIds';
import type { AppThunk, RootState } from '@/state/types';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { events } from '@/tracking/vocabulary';

import { updatePostDish, updatePostProduct } from '../shared/choose';
import { ChooseDishCard } from './ChooseDishCard';
import { ChooseProductCard } from './ChooseProductCard';

/**
 * `useItemSearch` copies these three fields from the stored search even for a fresh start, so
 * `skip` can still hold the old position when `initial` is true.
 */
interface Page extends Pick<ItemSearch, 'skip' | 'limit' | 'query'> {
  /** Starts again from the first page. */
  initial: boolean;
}

/**
 * Only keys are kept, because these constants exist before any language is known. A key that the
 * copy lacks does not compile.
 */
type Text = keyof Copy['post']['selectItem'];

/** What differs between the search for a restaurant's dishes and the one for a brand's products. */
export interface ItemKind<Item> {
  selectSearch: (state: RootState) => ItemSearch;
  /**
   * `useItemSearch` compares the result by identity while it renders, so a new array for unchanged
   * data would make it set its state again.
   */
  selectItems: (state: RootState) => Item[];
  /** `sourceId` is the id of the restaurant or brand. */
  fetchPage: (sourceId: string, page: Page) => AppThunk<Promise<void>>;
  updateQuery: (value: string) => AppAction;
  choose: (item: Item) => AppThunk;
  renderCard: (item: Item, choose: () => void) => ReactElement;
  newItem: 'NewDishModal' | 'NewProductModal';
  events: Record<'filter' | 'select' | 'initiateAdd', string>;
  texts: Record<'question' | 'filter' | 'waiting' | 'empty' | 'newItem', Text>;
}

const { filteredDishes, filteredProducts, selectDish, selectProduct } = events.action.specific.post;

export const dishes: ItemKind<DishEntry> = {
  selectSearch: (state) => state.dishes.post,
  selectItems: selectFoundDishes,
  // The neutral `sourceId` gets the name this service takes; products pass it as `brandID`.
  fetchPage: (restaurantID, page) => services.dishes.fetchPostDishes({ restaurantID, ...page }),
  updateQuery: (value) => ({ type: UPDATE_DISHES_POST_QUERY, value }),
  choose: updatePostDish,
  renderCard: (dish, choose) => <ChooseDishCard chooseDish={choose} dish={dish} />,
  newItem: 'NewDishModal',
  events: { filter: filteredDishes, select: selectDish, initiateAdd: EVENT_NAMES.dish.initiateAddDish },
  texts: {
    question: 'whichDish',
    filter: 'dishFilter',
    waiting: 'dishLooking',
    empty: 'noDish',
    newItem: 'reviewDish',
  },
};

export const products: ItemKind<ProductEntry> = {
  selectSearch: (state) => state.products.post,
  selectItems: selectFoundProducts,
  fetchPage: (brandID, page) => services.products.fetchPostProducts({ brandID, ...page }),
  updateQuery: (value) => ({ type: UPDATE_PRODUCTS_POST_QUERY, value }),
  choose: updatePostProduct,
  renderCard: (product, choose) => <ChooseProductCard chooseProduct={choose} product={product} />,
  newItem: 'NewProductModal',
  events: { filter: filteredProducts, select: selectProduct, initiateAdd: EVENT_NAMES.product.initiateAddProduct },
  texts: {
    question: 'whichProduct',
    filter: 'productFilter',
    waiting: 'productLooking',
    empty: 'noProduct',
    newItem: 'reviewProduct',
  },
};
