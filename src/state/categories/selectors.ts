import type { CategoryRecord } from '../records/category';
import { entriesOf } from '../records/entityTable';
import type { RootState } from '../types';

/** Cuisines and product categories, in the server's order. */
export const selectCategories = ({ categories }: RootState): CategoryRecord[] =>
  entriesOf(categories.all, categories.index.items);

/** All categories except the cuisines, by id. */
export const selectProductCategories = ({ categories }: RootState) => categories.productCategories.all;

/** The top level of the product categories. */
export const selectTopCategories = ({ categories }: RootState): CategoryRecord[] => categories.productCategories.brand;
