/*
 * Supplies what the shared entity frame needs to handle products: how to read and fetch one, its
 * texts, and its sharing and analytics details.
 */
import { sharingMeta } from '@/components/sharing/sharingMeta';
import { services } from '@/services/services';
import { selectProduct } from '@/state/products/selectors';
import type { ProductRecord } from '@/state/records/product';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

import type { EntityKind } from '../frame/entityKind';

export const productKind: EntityKind<ProductRecord> = {
  type: 'product',
  select: selectProduct,
  // The country is read from the store when the thunk runs, so a later fetch uses the country
  // known by then.
  fetch: (_id, page) => (dispatch, getState) =>
    dispatch(services.products.fetchOne({ _id, page, location: getState().location.country })),
  texts: { fetching: 'product.fetching', notFound: 'product.noProduct' },
  sharing: sharingMeta.product,
  engagement: { save: engagementActions.saveToCollection, report: engagementActions.reportProduct },
  events: {
    save: (product_id) => ({
      event: EVENT_NAMES.product.tapSaveProduct,
      data: { screen_name: 'product', product_id },
    }),
    // Sends the event name alone, without the product's id.
    share: () => ({ event: 'product_action_product-share-button-pressed' }),
  },
};
