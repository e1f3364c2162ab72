import { entriesOf, findEntry, resolveId } from '../records/entityTable';
import { getEntry } from '../getEntry';
import type { RootState } from '../types';
import type { ProductEntry } from './actions';
import { type BrandProducts, noBrandProducts } from './brand';
import { noRetailers, type RetailerList } from './retailers';

const noProduct: ProductEntry = {};
const noIds: string[] = [];

/** Finds a product by its id or by the short id of a link. */
export const selectProduct = (state: RootState, id: string): ProductEntry => findEntry(state.products, id) ?? noProduct;

/** The ids of a brand's products, their order, and how far they have been read. */
export const selectBrandProductList = ({ products, brands }: RootState, brandId: string): BrandProducts =>
  getEntry(products.brand, resolveId(brands.slug, brandId)) ?? noBrandProducts;

/** Other products of the same brand. */
export const selectMoreFromBrand = ({ products }: RootState, id: string): ProductEntry[] =>
  entriesOf(products.all, getEntry(products.moreFromBrand, id)?.items ?? noIds);

export const selectRecommendations = ({ products }: RootState, id: string): ProductEntry[] =>
  entriesOf(products.all, getEntry(products.recommendations, id)?.items ?? noIds);

/** The products that the search for a new review has found. */
export const selectFoundProducts = ({ products }: RootState): ProductEntry[] =>
  entriesOf(products.all, products.post.items);

/** Where a product can be bought in a country. */
export const selectRetailerList = ({ products }: RootState, productId: string, countryCode: string): RetailerList =>
  getEntry(products.retailers, resolveId(products.slug, productId))?.[countryCode] ?? noRetailers;
