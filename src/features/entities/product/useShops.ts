import { useEffect, useEffectEvent, useRef } from 'react';

import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectRetailerList } from '@/state/products/selectors';
import type { ProductRecord } from '@/state/records/product';
import type { RetailerRecord } from '@/state/records/retailer';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/**
 * The shops that sell a product in the viewer's country, or in any country until the viewer's is known. They are fetched
 * whenever the product has been read again (`hasArrived`). Once they are known, the view of the product is reported to
 * analytics, since the event says whether there are shops.
 */
export function useShops(product: ProductRecord, hasArrived: boolean): readonly RetailerRecord[] {
  const { _id, name, brand } = product;
  const dispatch = useAppDispatch();
  const countryCode = useAppSelector((state) => state.location.country.countryCode);
  const { items, page } = useAppSelector((state) => selectRetailerList(state, _id, countryCode));

  useEffect(() => {
    if (!hasArrived) return;
    void dispatch(services.products.fetchProductRetailers({ productId: _id, countryCode, isFirst: true }));
  }, [dispatch, hasArrived, _id, countryCode]);

  const hasReported = useRef(false);
  const reportView = useEffectEvent(() => {
    if (hasReported.current || !brand) return;
    hasReported.current = true;
    const about = { brand_id: brand._id, product_id: _id, product_name: name, brand_name: brand.name };
    const data = { ...about, are_retailers_displayed: items.length > 0 };
    void sendEvent({ event: EVENT_NAMES.product.viewProduct, data });
  });
  const isKnown = hasArrived && page !== undefined;
  useEffect(() => {
    if (isKnown) reportView();
  }, [isKnown]);

  return items;
}
