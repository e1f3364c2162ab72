import { entriesOf, findEntry } from '../records/entityTable';
import type { RetailerRecord } from '../records/retailer';
import { ownEntry } from '../ownEntry';
import type { RootState } from '../types';
import type { ProductEntry } from './actions';
import { retailersIn } from './retailers';

const noProduct: ProductEntry = {};
const noIds: string[] = [];
const noRetailers: RetailerRecord[] = [];

/** By its id or by the short id of a link. */
export const selectProduct = (state: RootState, id: string): ProductEntry =>
  findEntry(state.products, id) ?? noProduct;

export const selectBrandProducts = ({ products }: RootState): ProductEntry[] =>
  entriesOf(products.all, products.brand.items);

/** Other products of the same brand. */
export const selectMoreFromBrand = ({ products }: RootState, id: string): ProductEntry[] =>
  entriesOf(products.all, ownEntry(products.moreFromBrand, id)?.items ?? noIds);

export const selectRecommendations = ({ products }: RootState, id: string): ProductEntry[] =>
  entriesOf(products.all, ownEntry(products.recommendations, id)?.items ?? noIds);

/** What the search for a new review's product has found. */
export const selectPostProducts = ({ products }: RootState): ProductEntry[] =>
  entriesOf(products.all, products.post.items);

/** Where the product that was opened last can be bought in a country. */
export const selectRetailers = ({ products }: RootState, countryCode: string): RetailerRecord[] =>
  retailersIn(products.retailers, countryCode) ?? noRetailers;
