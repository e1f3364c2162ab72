import { entriesOf, findEntry, longIdOf } from '../records/entityTable';
import { ownEntry } from '../ownEntry';
import type { RootState } from '../types';
import type { ProductEntry } from './actions';
import { type BrandProducts, noBrandProducts } from './brand';
import { noRetailers, type RetailerList } from './retailers';

const noProduct: ProductEntry = {};
const noIds: string[] = [];

/** By its id or by the short id of a link. */
export const selectProduct = (state: RootState, id: string): ProductEntry => findEntry(state.products, id) ?? noProduct;

/** The ids of a brand's products, their order, and how far they have been read. */
export const selectBrandProductList = ({ products, brands }: RootState, brandId: string): BrandProducts =>
  ownEntry(products.brand, longIdOf(brands.slug, brandId)) ?? noBrandProducts;

/** Other products of the same brand. */
export const selectMoreFromBrand = ({ products }: RootState, id: string): ProductEntry[] =>
  entriesOf(products.all, ownEntry(products.moreFromBrand, id)?.items ?? noIds);

export const selectRecommendations = ({ products }: RootState, id: string): ProductEntry[] =>
  entriesOf(products.all, ownEntry(products.recommendations, id)?.items ?? noIds);

/** The products that the search for a new review has found. */
export const selectPostProducts = ({ products }: RootState): ProductEntry[] =>
  entriesOf(products.all, products.post.items);

/** Where a product can be bought in a country. */
export const selectRetailerList = ({ products }: RootState, productId: string, countryCode: string): RetailerList =>
  ownEntry(products.retailers, longIdOf(products.slug, productId))?.[countryCode] ?? noRetailers;
