import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import {
  ERROR_FETCHING_PRODUCT_RETAILERS,
  FETCHING_PRODUCT_RETAILERS,
  RECEIVED_PRODUCT_RETAILERS,
} from '@/state/products/actionTypes';
import { resolveId } from '@/state/records/entityTable';
import type { RetailerRecord } from '@/state/records/retailer';
import type { AppThunk } from '@/state/types';

import { fetchList } from '../fetchList';

interface RetailersRequest {
  productId: string;
  /** Empty for anywhere. */
  countryCode: string;
  /** Absent for the first page. */
  page?: number;
  /** Starts the country's list anew. */
  isFirst?: boolean;
}

/** Shops that sell a product in a country, or anywhere. */
export const fetchProductRetailers =
  ({ productId, countryCode, page, isFirst }: RetailersRequest): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const query = toQuery({
      fields: 'id,name,website,isOnline,countryCodes',
      productId,
      countryCodes: countryCode,
      limit: 20,
      ...(page && { page }),
      sort: 'name_desc',
    });
    const shops = { productId: resolveId(getState().products.slug, productId), countryCode };
    await dispatch(
      fetchList<{ data: RetailerRecord[] }>({
        path: `${config.api.v2.retailers}?${query}`,
        list: `products.retailers.${shops.productId}.${countryCode}`,
        fetching: { type: FETCHING_PRODUCT_RETAILERS, ...shops },
        received: ({ data }) => ({ type: RECEIVED_PRODUCT_RETAILERS, ...shops, data, isFirst }),
        failed: { type: ERROR_FETCHING_PRODUCT_RETAILERS, ...shops },
      }),
    );
  };
