import { pathSegment } from '@/api/query';
import { queryCache } from '@/api/queryCache';
import type { DishRecord } from '@/state/records/dish';
import type { RetailerOutletRecord } from '@/state/records/retailer';

/** A dish in the menu of a restaurant: a flat record, with the path of its picture and the newer kind of id. */
export type MenuDish = Pick<DishRecord, 'name' | 'slugId' | 'isVerified' | 'rating' | 'reviewsCount' | 'vegType'> &
  Pick<DishRecord, 'restaurantNames' | 'isActive'> & { id: string; image?: string };

interface Menu {
  restaurantId: string;
  /** From 1. */
  page?: number;
  fields?: string;
  isActive?: boolean;
  hasReviews?: boolean;
  sort?: string;
  limit?: number;
  [filter: string]: unknown;
}

const menuFields =
  'id,name,price,rating,image,geo.location,geo.distance,isActive,isVerified,vegType,reviewsCount,restaurantId,' +
  'categories,normalizedName,restaurantNames,slugId';

/** The number of ratings with 1 to 5 stars, and of all together. */
export type RatingsBreakdown = Partial<Record<'count' | '1' | '2' | '3' | '4' | '5', number>>;

interface OutletsNearby {
  /** The short id of the product. */
  slug: string;
  limit?: number;
  lat?: number | null;
  lng?: number | null;
}

/** What the pages of restaurants, dishes and products read besides their records. */
const entityQueries = queryCache.injectEndpoints({
  overrideExisting: true,
  endpoints: (build) => ({
    getRestaurantDishes: build.query<MenuDish[], Menu>({
      query: ({
        restaurantId,
        page = 1,
        fields = menuFields,
        isActive = true,
        hasReviews = true,
        sort = 'reviewsCount_desc,id_desc',
        limit = 12,
        ...filters
      }) => ({
        url: 'v2/restaurants/dishes',
        method: 'get',
        params: { restaurantId, page, fields, isActive, hasReviews, sort, limit, ...filters },
      }),
    }),
    getRatings: build.query<RatingsBreakdown, { of: 'dishes' | 'products'; id: string }>({
      query: ({ of, id }) => ({ url: `v1/${of}/${pathSegment(id)}/ratings`, method: 'get' }),
    }),
    /** Physical shops that sell a product, the nearest one first. */
    getRetailerOutlets: build.query<RetailerOutletRecord[], OutletsNearby>({
      query: ({ slug, limit = 1, ...position }) => ({
        url: `v1/products/${pathSegment(slug)}/retailerOutlets`,
        method: 'get',
        params: { limit, ...position },
      }),
      // Where no shop is known, the answer may be an empty object.
      transformResponse: (answer) => (Array.isArray(answer) ? answer : []),
    }),
  }),
});

export const { getRestaurantDishes } = entityQueries.endpoints;
export const { useGetRatingsQuery, useGetRetailerOutletsQuery } = entityQueries;
