import type { ProductRecord } from '../records/product';
import type { RetailerRecord } from '../records/retailer';
import type { Entity } from '../shapes';

export type ProductEntry = Entity<ProductRecord & { complete: boolean }>;

/** The first one is the default. */
export type BrandProductsSort = 'most reviewed' | 'recent' | 'best rated';

/** The shops of one product in one country. */
interface Shops {
  productId: string;
  countryCode: string;
}

export type ProductsAction =
  /** `_id`: the product, or the brand whose products are listed. */
  | {
      type:
        | 'FETCHING_PRODUCT'
        | 'ERROR_FETCHING_PRODUCT'
        | 'FETCHING_PRODUCTS_MORE_FROM_BRAND'
        | 'ERROR_FETCHING_PRODUCTS_MORE_FROM_BRAND'
        | 'FETCHING_PRODUCT_RECOMMENDATIONS'
        | 'ERROR_FETCHING_PRODUCT_RECOMMENDATIONS'
        | 'FETCHING_PRODUCTS_BRAND_INITIAL'
        | 'ERROR_FETCHING_PRODUCTS_BRAND_INITIAL'
        | 'FETCHING_PRODUCTS_BRAND_MORE'
        | 'ERROR_FETCHING_PRODUCTS_BRAND_MORE';
      _id: string;
    }
  | { type: 'RECEIVED_PRODUCT'; data: ProductRecord }
  | { type: 'UPDATED_PRODUCTS'; _id: string; value?: ProductEntry | null }
  /** `_id`: the product on whose page these are shown, or the brand that makes them. */
  | {
      type:
        | 'RECEIVED_PRODUCTS_MORE_FROM_BRAND'
        | 'RECEIVED_PRODUCT_RECOMMENDATIONS'
        | 'RECEIVED_PRODUCTS_BRAND_INITIAL'
        | 'RECEIVED_PRODUCTS_BRAND_MORE'
        | 'RECEIVED_PRODUCTS_POST_INITIAL'
        | 'RECEIVED_PRODUCTS_POST_MORE';
      data: ProductRecord[];
      _id: string;
    }
  | { type: 'UPDATE_PRODUCTS_BRAND_SORT'; _id: string; value: BrandProductsSort }
  /** The search for the product that a new review is about. */
  | {
      type:
        | 'FETCHING_PRODUCTS_POST_INITIAL'
        | 'ERROR_FETCHING_PRODUCTS_POST_INITIAL'
        | 'FETCHING_PRODUCTS_POST_MORE'
        | 'ERROR_FETCHING_PRODUCTS_POST_MORE';
    }
  | { type: 'UPDATE_PRODUCTS_POST_QUERY'; value: string }
  | ({ type: 'FETCHING_PRODUCT_RETAILERS' | 'ERROR_FETCHING_PRODUCT_RETAILERS' } & Shops)
  | ({ type: 'RECEIVED_PRODUCT_RETAILERS'; data: RetailerRecord[]; isFirst?: boolean } & Shops);
