import { isRecord } from '@/api/answers';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { getPurchaseLinkForUserCountry } from '@/app/utils/purchaseLink';
import { device } from '@/platform/device';
import { ERROR_FETCHING_PRODUCT, FETCHING_PRODUCT, RECEIVED_PRODUCT } from '@/state/products/actionTypes';
import type { ProductRecord } from '@/state/records/product';
import type { AppThunk, FetchResult } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { fetchPhotos, firstPhotos } from '../fetchPhotos';
import { fetchMoreFromBrand, fetchSimilarProducts } from './lists';

interface ProductRequest {
  /** The screen from which the person came. */
  page?: string;
  _id: string;
  /** Where the phone is by its network address. */
  location?: { countryCode?: string };
}

/** A product, and what its page shows beside it. */
export const fetchOne =
  ({ page, _id, location }: ProductRequest): AppThunk<Promise<FetchResult<ProductRecord>>> =>
  async (dispatch) => {
    let product: ProductRecord | undefined;
    dispatch({ type: FETCHING_PRODUCT, _id });
    try {
      const url = `${config.api.products}${pathSegment(_id)}?platform=${device.os}`;
      const { data } = await http.get<ProductRecord>(url);
      if (data && !isRecord(data)) throw new Error('The answer is no product');
      if (!data?._id) {
        dispatch({ type: ERROR_FETCHING_PRODUCT, _id });
        return [undefined, null];
      }
      dispatch({ type: RECEIVED_PRODUCT, data });
      product = data;

      const { brand, purchasability } = data;
      if (!brand) throw new Error('The product has no brand');
      if (getPurchaseLinkForUserCountry(purchasability, location?.countryCode)) {
        void sendEvent({
          event: EVENT_NAMES.product.displayPurchaseLink,
          data: {
            product_id: data._id,
            brand_id: brand._id,
            screen_name: page,
            brand_name: brand.name,
            product_name: data.name,
          },
        });
      }
      void dispatch(fetchMoreFromBrand(data._id, brand._id));
      void dispatch(fetchPhotos('product', firstPhotos(data._id)));
      void dispatch(fetchSimilarProducts(data._id));
    } catch (error) {
      dispatch({ type: ERROR_FETCHING_PRODUCT, _id });
      if (!product) return [error, null];
    }
    return [null, product];
  };
