import type { ProductRecord } from '../records/product';
import type { RetailerRecord } from '../records/retailer';
import type { Entity } from '../shapes';

export type ProductEntry = Entity<ProductRecord & { complete: boolean }>;

/** The first one is the default. */
export type BrandProductsSort = 'most reviewed' | 'recent' | 'best rated';

type FetchStatus = 'FETCHING' | 'ERROR_FETCHING';
type Page = 'INITIAL' | 'MORE';
type Related = 'PRODUCTS_MORE_FROM_BRAND' | 'PRODUCT_RECOMMENDATIONS';
type OfBrand = `PRODUCTS_BRAND_${Page}`;

/** The shops of one product in one country. */
interface Shops {
  productId: string;
  countryCode: string;
}

export type ProductsAction =
  | { type: `${FetchStatus}_${'PRODUCT' | Related | OfBrand}`; _id: string }
  | { type: 'RECEIVED_PRODUCT'; data: ProductRecord }
  | { type: 'UPDATED_PRODUCTS'; _id: string; value?: ProductEntry | null }
  | { type: `RECEIVED_${Related | OfBrand | `PRODUCTS_POST_${Page}`}`; data: ProductRecord[]; _id: string }
  | { type: 'UPDATE_PRODUCTS_BRAND_SORT'; _id: string; value: BrandProductsSort }
  | { type: `${FetchStatus}_PRODUCTS_POST_${Page}` }
  | { type: 'UPDATE_PRODUCTS_POST_QUERY'; value: string }
  | ({ type: `${FetchStatus}_PRODUCT_RETAILERS` } & Shops)
  | ({ type: 'RECEIVED_PRODUCT_RETAILERS'; data: RetailerRecord[]; isFirst?: boolean } & Shops);
