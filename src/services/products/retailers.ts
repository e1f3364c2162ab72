import { http } from '@/api/http';
import { startRequest } from '@/api/newest';
import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import {
  DROPPED_PRODUCT_RETAILERS,
  ERROR_FETCHING_PRODUCT_RETAILERS,
  FETCHING_PRODUCT_RETAILERS,
  RECEIVED_PRODUCT_RETAILERS,
} from '@/state/products/actionTypes';
import type { AppThunk } from '@/state/types';

import { isOpened, openProduct } from './openedProduct';

interface RetailersRequest {
  productId: string;
  countryCode: string;
  /** Absent for the first page. */
  page?: number;
  /** Starts the country's list anew. */
  isFirst?: boolean;
}

/** Shops that sell a product in a country. Nothing is heard of a product that was left meanwhile. */
export const fetchProductRetailers =
  ({ productId, countryCode, page, isFirst }: RetailersRequest): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isOpened(getState(), productId)) {
      openProduct(productId);
      dispatch({ type: DROPPED_PRODUCT_RETAILERS });
    }
    const isNewest = startRequest(`products.retailers.${countryCode}`);
    const isWanted = () => isNewest() && isOpened(getState(), productId);
    const query = toQuery({
      fields: 'id,name,website,isOnline,countryCodes',
      productId,
      countryCodes: countryCode,
      limit: 20,
      ...(page && { page }),
      sort: 'name_desc',
    });

    dispatch({ type: FETCHING_PRODUCT_RETAILERS });
    try {
      const { data: answer } = await http.get(`${config.api.v2.retailers}?${query}`);
      if (!isWanted()) return;
      if (!Array.isArray(answer?.data)) throw new Error('The answer is no list');
      dispatch({ type: RECEIVED_PRODUCT_RETAILERS, countryCode, data: answer.data, isFirst });
    } catch {
      if (isWanted()) dispatch({ type: ERROR_FETCHING_PRODUCT_RETAILERS });
    }
  };
