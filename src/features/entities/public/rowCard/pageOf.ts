import type { BrandRecord } from '@/state/records/brand';
import type { CollectionRecord } from '@/state/records/collection';
import type { DishRecord } from '@/state/records/dish';
import type { ProductRecord } from '@/state/records/product';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { indexData, type Page, type RowPlace, sectionData } from './rowTap';

const listData = (place: RowPlace) => ({ ...sectionData(place), ...indexData(place) });

/** What the cards of a record open, and what analytics is told of the press. */
export const pageOf = {
  brand: (brand: BrandRecord, place: RowPlace): Page<'Brand'> => ({
    name: 'Brand',
    params: { brand },
    event: EVENT_NAMES.brand.tapBrand,
    data: { brand_id: brand._id, brand_name: brand.name, ...listData(place) },
  }),
  collection: (collection: CollectionRecord, place: RowPlace): Page<'Collection'> => ({
    name: 'Collection',
    params: { collection },
    event: EVENT_NAMES.collection.tapCollection,
    data: { collection_id: collection._id, ...sectionData(place, 'section_name'), ...indexData(place) },
  }),
  dish: (dish: DishRecord, place: RowPlace): Page<'Dish'> => ({
    name: 'Dish',
    params: { dish },
    event: EVENT_NAMES.dish.tapDish,
    data: { dish_id: dish._id, ...listData(place) },
  }),
  product: (product: ProductRecord, place: RowPlace): Page<'Product'> => ({
    name: 'Product',
    params: { product },
    event: EVENT_NAMES.product.tapProduct,
    data: {
      product_id: product._id,
      product_name: product.name,
      brand_id: product.brand?._id ?? product.brandId,
      ...listData(place),
    },
  }),
  restaurant: (restaurant: RestaurantRecord, place: RowPlace): Page<'Restaurant'> => ({
    name: 'Restaurant',
    params: { restaurant },
    event: EVENT_NAMES.restaurant.tapRestaurant,
    data: { restaurant_id: restaurant._id, ...listData(place) },
  }),
};
