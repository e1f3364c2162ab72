import type { CategoryRecord } from '../records/category';
import { entriesOf } from '../records/entityTable';
import { ownEntry } from '../ownEntry';
import type { RootState } from '../types';

/** Cuisines and product categories, in the server's order. */
export const selectCategories = ({ categories }: RootState): CategoryRecord[] =>
  entriesOf(categories.all, categories.index.items);

/** A cuisine as restaurants name it. */
export const selectCategoryByTitle = ({ categories }: RootState, title: string): CategoryRecord | undefined =>
  ownEntry(categories.titles, title.toLowerCase());

/** By id, without the cuisines. */
export const selectProductCategories = ({ categories }: RootState) => categories.productCategories.all;

/** The top of the product tree. */
export const selectBrandCategories = ({ categories }: RootState): CategoryRecord[] =>
  categories.productCategories.brand;
