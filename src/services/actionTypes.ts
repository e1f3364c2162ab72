import * as articles from '@/state/articles/actionTypes';
import * as brands from '@/state/brands/actionTypes';
import * as collections from '@/state/collections/actionTypes';
import * as dishes from '@/state/dishes/actionTypes';
import * as images from '@/state/images/actionTypes';
import * as notifications from '@/state/notifications/actionTypes';
import * as products from '@/state/products/actionTypes';
import * as redemptions from '@/state/redemptions/actionTypes';
import * as restaurants from '@/state/restaurants/actionTypes';
import * as reviews from '@/state/reviews/actionTypes';
import * as tags from '@/state/tags/actionTypes';
import * as users from '@/state/users/actionTypes';

/** The actions that `fetchData` and `updateField` dispatch, by kind of record and list. */
export const actionTypes = {
  articles: {
    all: { updated: articles.UPDATED_ARTICLES },
    single: {
      fetching: articles.FETCHING_ARTICLE,
      received: articles.RECEIVED_ARTICLE,
      error: articles.ERROR_FETCHING_ARTICLE,
    },
    viewer: {
      fetching: articles.FETCHING_VIEWER_ARTICLES_INDEX,
      received: articles.RECEIVED_VIEWER_ARTICLES_INDEX,
      error: articles.ERROR_FETCHING_VIEWER_ARTICLES_INDEX,
    },
    viewerMore: {
      fetching: articles.FETCHING_VIEWER_ARTICLES_INDEX_MORE,
      received: articles.RECEIVED_VIEWER_ARTICLES_INDEX_MORE,
      error: articles.ERROR_FETCHING_VIEWER_ARTICLES_INDEX_MORE,
    },
  },
  brands: {
    all: { updated: brands.UPDATED_BRANDS },
    single: {
      fetching: brands.FETCHING_BRAND,
      received: brands.RECEIVED_BRAND,
      error: brands.ERROR_FETCHING_BRAND,
    },
  },
  collections: {
    all: { updated: collections.SAVED_COLLECTION_ITEM },
    index: { saving: collections.SAVING_COLLECTION_ITEM, error: collections.ERROR_SAVING_COLLECTION_ITEM },
    viewer: {
      fetching: collections.FETCHING_COLLECTIONS_VIEWER,
      received: collections.RECEIVED_COLLECTIONS_VIEWER,
      error: collections.ERROR_FETCHING_COLLECTIONS_VIEWER,
    },
    viewerSingle: {
      fetching: collections.FETCHING_COLLECTIONS_VIEWER_SINGLE,
      received: collections.RECEIVED_COLLECTIONS_VIEWER_SINGLE,
      error: collections.ERROR_FETCHING_COLLECTIONS_VIEWER_SINGLE,
    },
    user: {
      fetching: collections.FETCHING_COLLECTIONS_USER,
      received: collections.RECEIVED_COLLECTIONS_USER,
      error: collections.ERROR_FETCHING_COLLECTIONS_USER,
    },
    userSingle: {
      fetching: collections.FETCHING_COLLECTIONS_USER_SINGLE,
      received: collections.RECEIVED_COLLECTIONS_USER_SINGLE,
      error: collections.ERROR_FETCHING_COLLECTIONS_USER_SINGLE,
    },
    items: {
      fetching: collections.FETCHING_COLLECTION_ITEMS,
      received: collections.RECEIVED_COLLECTION_ITEMS,
      error: collections.ERROR_FETCHING_COLLECTION_ITEMS,
    },
  },
  dish: {
    single: {
      fetching: dishes.FETCHING_DISH,
      received: dishes.RECEIVED_DISH,
      error: dishes.ERROR_FETCHING_DISH,
    },
  },
  dishes: {
    all: { updated: dishes.UPDATED_DISHES },
    restaurantInitial: {
      fetching: dishes.FETCHING_DISHES_RESTAURANT_INITIAL,
      received: dishes.RECEIVED_DISHES_RESTAURANT_INITIAL,
      error: dishes.ERROR_FETCHING_DISHES_RESTAURANT_INITIAL,
    },
    restaurantMore: {
      fetching: dishes.FETCHING_DISHES_RESTAURANT_MORE,
      received: dishes.RECEIVED_DISHES_RESTAURANT_MORE,
      error: dishes.ERROR_FETCHING_DISHES_RESTAURANT_MORE,
    },
  },
  images: {
    all: { updated: images.UPDATED_IMAGES },
    dish: {
      fetching: images.FETCHING_IMAGES_DISH,
      received: images.RECEIVED_IMAGES_DISH,
      error: images.ERROR_FETCHING_IMAGES_DISH,
    },
    product: {
      fetching: images.FETCHING_IMAGES_PRODUCT,
      received: images.RECEIVED_IMAGES_PRODUCT,
      error: images.ERROR_FETCHING_IMAGES_PRODUCT,
    },
    restaurant: {
      fetching: restaurants.FETCHING_IMAGES_RESTAURANT,
      received: restaurants.RECEIVED_IMAGES_RESTAURANT,
      error: restaurants.ERROR_FETCHING_IMAGES_RESTAURANT,
    },
  },
  notifications: { all: { updated: notifications.UPDATED_NOTIFICATIONS } },
  products: {
    all: { updated: products.UPDATED_PRODUCTS },
    single: {
      fetching: products.FETCHING_PRODUCT,
      received: products.RECEIVED_PRODUCT,
      error: products.ERROR_FETCHING_PRODUCT,
    },
    brand: {
      fetching: products.FETCHING_BRAND_PRODUCT,
      received: products.RECEIVED_BRAND_PRODUCTS,
      error: products.ERROR_FETCHING_BRAND_PRODUCTS,
    },
    brandInitial: {
      fetching: products.FETCHING_PRODUCTS_BRAND_INITIAL,
      received: products.RECEIVED_PRODUCTS_BRAND_INITIAL,
      error: products.ERROR_FETCHING_PRODUCTS_BRAND_INITIAL,
    },
    brandMore: {
      fetching: products.FETCHING_PRODUCTS_BRAND_MORE,
      received: products.RECEIVED_PRODUCTS_BRAND_MORE,
      error: products.ERROR_FETCHING_PRODUCTS_BRAND_MORE,
    },
    moreFromBrand: {
      fetching: products.FETCHING_PRODUCTS_MORE_FROM_BRAND,
      received: products.RECEIVED_PRODUCTS_MORE_FROM_BRAND,
      error: products.ERROR_FETCHING_PRODUCTS_MORE_FROM_BRAND,
    },
    recommendations: {
      fetching: products.FETCHING_PRODUCT_RECOMMENDATIONS,
      received: products.RECEIVED_PRODUCT_RECOMMENDATIONS,
      error: products.ERROR_FETCHING_PRODUCT_RECOMMENDATIONS,
    },
  },
  redemptions: {
    index: {
      fetching: redemptions.FETCHING_REDEEMED_REDEMPTIONS,
      received: redemptions.RECEIVED_REDEEMED_REDEMPTIONS,
      error: redemptions.ERROR_FETCHING_REDEEMED_REDEMPTIONS,
    },
    user: {
      fetching: redemptions.FETCHING_REDEEMED_REDEMPTIONS_USER,
      received: redemptions.RECEIVED_REDEEMED_REDEMPTIONS_USER,
      error: redemptions.ERROR_FETCHING_REDEEMED_REDEMPTIONS_USER,
    },
  },
  restaurants: {
    all: { updated: restaurants.UPDATED_RESTAURANTS },
    single: {
      fetching: restaurants.FETCHING_RESTAURANT,
      received: restaurants.RECEIVED_RESTAURANT,
      error: restaurants.ERROR_FETCHING_RESTAURANT,
    },
    search: {
      fetching: restaurants.FETCHING_RESTAURANTS_SEARCH,
      received: restaurants.RECEIVED_RESTAURANTS_SEARCH,
      error: restaurants.ERROR_FETCHING_RESTAURANTS_SEARCH,
    },
    searchGoogle: {
      fetching: restaurants.FETCHING_RESTAURANTS_SEARCH_GOOGLE,
      received: restaurants.RECEIVED_RESTAURANTS_SEARCH_GOOGLE,
      error: restaurants.ERROR_FETCHING_RESTAURANTS_SEARCH_GOOGLE,
    },
  },
  reviews: {
    all: { updated: reviews.UPDATED_REVIEWS },
    single: {
      fetching: reviews.FETCHING_REVIEW,
      received: reviews.RECEIVED_REVIEW,
      error: reviews.ERROR_FETCHING_REVIEW,
    },
    dishInitial: {
      fetching: reviews.FETCHING_REVIEWS_DISH_INITIAL,
      received: reviews.RECEIVED_REVIEWS_DISH_INITIAL,
      error: reviews.ERROR_FETCHING_REVIEWS_DISH_INITIAL,
    },
    dishMore: {
      fetching: reviews.FETCHING_REVIEWS_DISH_MORE,
      received: reviews.RECEIVED_REVIEWS_DISH_MORE,
      error: reviews.ERROR_FETCHING_REVIEWS_DISH_MORE,
    },
    productInitial: {
      fetching: reviews.FETCHING_REVIEWS_PRODUCT_INITIAL,
      received: reviews.RECEIVED_REVIEWS_PRODUCT_INITIAL,
      error: reviews.ERROR_FETCHING_REVIEWS_PRODUCT_INITIAL,
    },
    productMore: {
      fetching: reviews.FETCHING_REVIEWS_PRODUCT_MORE,
      received: reviews.RECEIVED_REVIEWS_PRODUCT_MORE,
      error: reviews.ERROR_FETCHING_REVIEWS_PRODUCT_MORE,
    },
    restaurant: {
      fetching: reviews.FETCHING_REVIEWS_RESTAURANT,
      received: reviews.RECEIVED_REVIEWS_RESTAURANT,
      error: reviews.ERROR_FETCHING_REVIEWS_RESTAURANT,
    },
    search: {
      fetching: reviews.FETCHING_REVIEWS_TAGS_SEARCH,
      received: reviews.RECEIVED_REVIEWS_TAGS_SEARCH,
      error: reviews.ERROR_FETCHING_REVIEWS_TAGS_SEARCH,
    },
    tagsInitial: {
      fetching: reviews.FETCHING_REVIEWS_TAGS_INITIAL,
      received: reviews.RECEIVED_REVIEWS_TAGS_INITIAL,
      error: reviews.ERROR_FETCHING_REVIEWS_TAGS_INITIAL,
    },
    tagsMore: {
      fetching: reviews.FETCHING_REVIEWS_TAGS_MORE,
      received: reviews.RECEIVED_REVIEWS_TAGS_MORE,
      error: reviews.ERROR_FETCHING_REVIEWS_TAGS_MORE,
    },
  },
  user: {
    single: {
      fetching: users.FETCHING_USER,
      received: users.RECEIVED_USER,
      error: users.ERROR_FETCHING_USER,
    },
    viewer: {
      fetching: users.FETCHING_VIEWER,
      received: users.RECEIVED_VIEWER,
      error: users.ERROR_FETCHING_VIEWER,
    },
  },
  tags: {
    search: {
      fetching: tags.FETCHING_TAGS_SEARCH,
      received: tags.RECEIVED_TAGS_SEARCH,
      error: tags.ERROR_FETCHING_TAGS_SEARCH,
    },
  },
  users: { all: { updated: users.UPDATED_USERS } },
} as const;
