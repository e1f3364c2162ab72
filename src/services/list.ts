/** The actions around one generic read. */
export interface ReadTypes {
  fetching: string;
  received: string;
  error: string;
}

/**
 * Builds the three action types from one stem: `read('DISH')` gives FETCHING_DISH, RECEIVED_DISH
 * and ERROR_FETCHING_DISH. `products.brand` is spelled out because its first type ends in PRODUCT
 * and the other two in PRODUCTS, which no single stem can produce.
 */
const read = (stem: string): ReadTypes => ({
  fetching: `FETCHING_${stem}`,
  received: `RECEIVED_${stem}`,
  error: `ERROR_FETCHING_${stem}`,
});

/**
 * Used under the key `all`, which is what `UpdatableKind` looks for.
 */
const updated = (type: string) => ({ updated: type });

/** The actions that announce a generic read or a local patch, by kind of record and list. */
export const list = {
  articles: {
    all: updated('UPDATED_ARTICLES'),
    single: read('ARTICLE'),
    viewer: read('VIEWER_ARTICLES_INDEX'),
    viewerMore: read('VIEWER_ARTICLES_INDEX_MORE'),
  },
  brands: { all: updated('UPDATED_BRANDS'), single: read('BRAND') },
  collections: {
    all: updated('SAVED_COLLECTION_ITEM'),
    index: { saving: 'SAVING_COLLECTION_ITEM', error: 'ERROR_SAVING_COLLECTION_ITEM' },
    viewer: read('COLLECTIONS_VIEWER'),
    viewerSingle: read('COLLECTIONS_VIEWER_SINGLE'),
    user: read('COLLECTIONS_USER'),
    userSingle: read('COLLECTIONS_USER_SINGLE'),
    items: read('COLLECTION_ITEMS'),
  },
  dish: { single: read('DISH') },
  dishes: {
    all: updated('UPDATED_DISHES'),
    restaurantInitial: read('DISHES_RESTAURANT_INITIAL'),
    restaurantMore: read('DISHES_RESTAURANT_MORE'),
  },
  images: {
    all: updated('UPDATED_IMAGES'),
    dish: read('IMAGES_DISH'),
    product: read('IMAGES_PRODUCT'),
    restaurant: read('IMAGES_RESTAURANT'),
  },
  notifications: { all: updated('UPDATED_NOTIFICATIONS') },
  products: {
    all: updated('UPDATED_PRODUCTS'),
    single: read('PRODUCT'),
    brand: {
      fetching: 'FETCHING_BRAND_PRODUCT',
      received: 'RECEIVED_BRAND_PRODUCTS',
      error: 'ERROR_FETCHING_BRAND_PRODUCTS',
    },
    brandInitial: read('PRODUCTS_BRAND_INITIAL'),
    brandMore: read('PRODUCTS_BRAND_MORE'),
    moreFromBrand: read('PRODUCTS_MORE_FROM_BRAND'),
    recommendations: read('PRODUCT_RECOMMENDATIONS'),
  },
  redemptions: { index: read('REDEEMED_REDEMPTIONS'), user: read('REDEEMED_REDEMPTIONS_USER') },
  restaurants: {
    all: updated('UPDATED_RESTAURANTS'),
    single: read('RESTAURANT'),
    search: read('RESTAURANTS_SEARCH'),
    searchGoogle: read('RESTAURANTS_SEARCH_GOOGLE'),
  },
  reviews: {
    all: updated('UPDATED_REVIEWS'),
    single: read('REVIEW'),
    dishInitial: read('REVIEWS_DISH_INITIAL'),
    dishMore: read('REVIEWS_DISH_MORE'),
    productInitial: read('REVIEWS_PRODUCT_INITIAL'),
    productMore: read('REVIEWS_PRODUCT_MORE'),
    restaurant: read('REVIEWS_RESTAURANT'),
    search: read('REVIEWS_TAGS_SEARCH'),
    tagsInitial: read('REVIEWS_TAGS_INITIAL'),
    tagsMore: read('REVIEWS_TAGS_MORE'),
  },
  user: { single: read('USER'), viewer: read('VIEWER') },
  tags: { search: read('TAGS_SEARCH') },
  users: { all: updated('UPDATED_USERS') },
} as const;

/**
 * The types below are derived from the table, so a new entry in `list` extends them without
 * further edits.
 */
type List = typeof list;
/**
 * Maps each name to itself if its entry has all three read actions, else to never, which drops out
 * of the union. For `articles` this leaves single, viewer and viewerMore. `collections.index` is
 * left out, since it has `saving` instead of `fetching` and `received`.
 */
type ReadName<Lists> = { [Name in keyof Lists]: Lists[Name] extends ReadTypes ? Name : never }[keyof Lists];

/** The lists and records that the generic read can fetch. */
export type ListKind<Kind extends keyof List> = ReadName<List[Kind]>;
/**
 * Ties each subtype to its own type, so brands with search does not compile. Kinds without a read,
 * such as notifications, get a subtype of never, and no value can be made for them.
 */
export type ReadKind = { [Kind in keyof List]: { type: Kind; subtype: ListKind<Kind> } }[keyof List];
/**
 * Kinds without an `all` entry, such as dish, user, tags and redemptions, are excluded.
 */
export type UpdatableKind = { [Kind in keyof List]: List[Kind] extends { all: unknown } ? Kind : never }[keyof List];

/**
 * Once taken apart, `type` and `subtype` are no longer linked for the compiler, hence the cast.
 * The `!` holds because `ReadKind` admits only names that exist in `list`.
 */
export const readTypes = ({ type, subtype }: ReadKind): ReadTypes =>
  (list[type] as Record<string, ReadTypes>)[subtype]!;

/** Lists that the state keeps once, whichever restaurant or brand they belong to. */
const sharedLists = new Set(['products.brand', 'dishes.restaurant', 'reviews.restaurant']);

/** Names the list that a read fills; its first page and its later ones are the same list. */
export function listName(kind: string, subtype: string, id: string | undefined): string {
  // Only a capitalised suffix at the very end is cut: dishInitial and dishMore both become dish,
  // while moreFromBrand stays whole.
  const name = `${kind}.${subtype.replace(/(Initial|More)$/, '')}`;
  // For reviews, dishMore and id 5 the name is "reviews.dish.5"; without an id it ends in a dot,
  // as in "restaurants.search.". Shared lists ignore the id, so brand, brandInitial and brandMore
  // of products all give "products.brand" for every brand.
  return sharedLists.has(name) ? name : `${name}.${id ?? ''}`;
}
