/*
 * Keeps the categories in four slices that react to the same three actions. An answer is added to
 * the tables `all` and `titles`, while `index` and `productCategories` are built anew and describe
 * the last answer only. A failure empties these two but leaves the tables alone, so cuisines can
 * still be looked up by title.
 */
import { combineReducers } from '@reduxjs/toolkit';

import type { CategoryRecord } from '../records/category';
import { loaded, withRecords } from '../records/entityTable';
import { idsOf } from '../records/pagedIds';
import type { IdList } from '../shapes';
import * as types from './actionTypes';

export type CategoriesAction =
  | { type: 'FETCHING_CATEGORIES' | 'ERROR_FETCHING_CATEGORIES' }
  | { type: 'RECEIVED_CATEGORIES'; data: CategoryRecord[] };

type CategoryTable = Readonly<Record<string, CategoryRecord>>;

const noCategories: CategoryTable = {};

const all = (state = noCategories, action: CategoriesAction) =>
  action.type === types.RECEIVED_CATEGORIES ? withRecords(state, action.data) : state;

/** Categories by their titles in lower case, since restaurants name their cuisines by title. */
function titles(state = noCategories, action: CategoriesAction): CategoryTable {
  if (action.type !== types.RECEIVED_CATEGORIES) return state;
  // "Thai" is stored under "thai", so a lookup must use lower case, too. If two titles differ only
  // in case, the later record wins.
  const received = action.data.map((category) => [category.title.toLowerCase(), category]);
  return { ...state, ...Object.fromEntries(received) };
}

const emptyIndex: IdList & { items: string[] } = { isLoading: false, items: [], error: false };

/** The ids of the categories in the last answer, in the server's order. */
function index(state = emptyIndex, action: CategoriesAction): typeof emptyIndex {
  switch (action.type) {
    case types.FETCHING_CATEGORIES:
      return { ...state, isLoading: true, error: false };
    case types.RECEIVED_CATEGORIES:
      return { ...loaded, items: idsOf(action.data) };
    case types.ERROR_FETCHING_CATEGORIES:
      // Dropping the ids makes selectCategories return an empty list, although the records stay in
      // `all`.
      return { isLoading: false, items: [], error: true };
    default:
      return state;
  }
}

interface ProductCategories {
  isLoading: boolean;
  error: boolean;
  all: CategoryTable;
  /** The top level of the product categories, whose type is "brandCategory". */
  brand: CategoryRecord[];
}

const noProductCategories: ProductCategories = { isLoading: false, error: false, all: {}, brand: [] };

/** All categories of the last answer except the cuisines. */
function productCategories(state = noProductCategories, action: CategoriesAction): ProductCategories {
  switch (action.type) {
    case types.FETCHING_CATEGORIES:
      return { ...state, isLoading: true, error: false };
    case types.RECEIVED_CATEGORIES:
      // Starts from the empty table and not from the former state, so a category that is missing
      // from this answer disappears. Of Thai, food and Cheese, `all` gets the last two and `brand`
      // only food.
      return {
        ...loaded,
        all: withRecords(
          noCategories,
          action.data.filter(({ type }) => type !== 'cuisine'),
        ),
        brand: action.data.filter(({ type }) => type === 'brandCategory'),
      };
    case types.ERROR_FETCHING_CATEGORIES:
      return { ...noProductCategories, error: true };
    default:
      return state;
  }
}

export const categoriesReducer = combineReducers({ all, titles, index, productCategories });
