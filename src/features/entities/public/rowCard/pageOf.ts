/*
 * Describes, for each kind of record, the page that a tap opens and the event that it reports. The
 * functions just build this description; nothing is sent or opened until a component passes it to
 * the function from `useOpenPage`. The page receives the whole record as a parameter, while the
 * event gets its id and a few fields.
 */
import type { BrandRecord } from '@/state/records/brand';
import type { CollectionRecord } from '@/state/records/collection';
import type { DishRecord } from '@/state/records/dish';
import type { ProductRecord } from '@/state/records/product';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { indexData, type Page, type RowContext, sectionData } from './rowTap';

/**
 * The place of a card in its list: the section and the index.
 */
const listData = (context: RowContext) => ({ ...sectionData(context), ...indexData(context) });

/** The pages that the cards of each kind of record open. */
export const pageOf = {
  brand: (brand: BrandRecord, context: RowContext): Page<'Brand'> => ({
    name: 'Brand',
    params: { brand },
    event: EVENT_NAMES.brand.tapBrand,
    data: { brand_id: brand._id, brand_name: brand.name, ...listData(context) },
  }),
  // Collections report their section under the key `section_name`, so `listData` does not fit
  // here.
  collection: (collection: CollectionRecord, context: RowContext): Page<'Collection'> => ({
    name: 'Collection',
    params: { collection },
    event: EVENT_NAMES.collection.tapCollection,
    data: { collection_id: collection._id, ...sectionData(context, 'section_name'), ...indexData(context) },
  }),
  dish: (dish: DishRecord, context: RowContext): Page<'Dish'> => ({
    name: 'Dish',
    params: { dish },
    event: EVENT_NAMES.dish.tapDish,
    data: { dish_id: dish._id, ...listData(context) },
  }),
  // The brand id comes from the embedded brand or else from the product: with `brandId: 'b'` and
  // no `brand`, the event says `b`.
  product: (product: ProductRecord, context: RowContext): Page<'Product'> => ({
    name: 'Product',
    params: { product },
    event: EVENT_NAMES.product.tapProduct,
    data: {
      product_id: product._id,
      product_name: product.name,
      brand_id: product.brand?._id ?? product.brandId,
      ...listData(context),
    },
  }),
  restaurant: (restaurant: RestaurantRecord, context: RowContext): Page<'Restaurant'> => ({
    name: 'Restaurant',
    params: { restaurant },
    event: EVENT_NAMES.restaurant.tapRestaurant,
    data: { restaurant_id: restaurant._id, ...listData(context) },
  }),
};
