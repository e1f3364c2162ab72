import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { getPurchaseLinkForUserCountry } from '@/app/utils/purchaseLink';
import { device } from '@/platform/device';
import type { ProductRecord } from '@/state/records/product';
import type { AppThunk, FetchResult } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { fetchData } from '../fetchData';
import { fetchPhotos, firstPhotos } from '../fetchPhotos';
import { fetchMoreFromBrand, fetchSimilarProducts } from './lists';

interface ProductRequest {
  /** The screen from which the person came. */
  page?: string;
  _id: string;
  /** The phone's country, by its IP address. */
  location?: { countryCode?: string };
}

/** Fetches a product, and after that what else its page shows. */
export const fetchOne =
  ({ page, _id: id, location }: ProductRequest): AppThunk<Promise<FetchResult<ProductRecord>>> =>
  async (dispatch) => {
    const path = () => `${config.api.products}${pathSegment(id)}?platform=${device.os}`;
    const result = await dispatch(fetchData({ path, type: 'products', subtype: 'single', _id: id }));
    const [, product] = result;
    if (!product) return result;

    const { _id, name, brand, purchasability } = product;
    if (getPurchaseLinkForUserCountry(purchasability, location?.countryCode)) {
      void sendEvent({
        event: EVENT_NAMES.product.displayPurchaseLink,
        data: {
          product_id: _id,
          brand_id: brand?._id,
          screen_name: page,
          brand_name: brand?.name,
          product_name: name,
        },
      });
    }
    if (brand) void dispatch(fetchMoreFromBrand(_id, brand._id));
    void dispatch(fetchPhotos('product', firstPhotos(_id)));
    void dispatch(fetchSimilarProducts(_id));
    return result;
  };
