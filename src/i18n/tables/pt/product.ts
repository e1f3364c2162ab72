/*
 * Supplies the texts for brand pages, product pages, category pickers, product filters and store
 * links as plain constants, with no logic of its own. Each constant is typed with the matching
 * slice of Copy, so its keys are checked at compile time while the wording stays free. Markers in
 * double braces are ordinary characters here and stay in the string until a value is put in their
 * place.
 */
import type { Copy } from '../../copy';

/**
 * The keys under categories and sort double as identifiers, and some contain spaces, hence the
 * quotes. Change the text on the right freely, but leave the keys alone.
 */
export const brand: Copy['brand'] = {
  fetching: 'Fetching brand...',
  notFound: 'No brand found',
  noProducts: 'There are no products yet. Be the first to review one!',
  categories: {
    food: 'food',
    'health and beauty': 'health and beauty',
    apparel: 'apparel',
  },
  sort: {
    'most reviewed': 'most reviewed',
    'best rated': 'best rated',
    recent: 'recent',
  },
};

/**
 * availableAt, kmAway and byBrand are whole sentences with a marker inside: with km = 3, kmAway
 * reads "3 km away". The unit is part of the text, so the value has to be a bare number already in
 * kilometres.
 */
export const product: Copy['product'] = {
  fetching: 'Fetching product...',
  noProduct: 'No product found',
  description: 'Description',
  allergens: 'Allergens',
  ingredients: 'Ingredients',
  moreFromBrand: 'More from this brand',
  seeAll: 'See all',
  mightAlsoLike: 'You might also like',
  noReviews: 'This product has no reviews yet. Be the first!',
  new: 'New',
  sponsored: 'Sponsored',
  offers: 'Offers',
  buyFromBrand: 'Buy from brand',
  retailers: {
    whereToBuy: 'Where to buy',
    suggestedByMembers: 'Suggested by members',
    otherBuyingOptions: 'Other buying options',
    disclaimer: "This information is provided by the community, it's not guaranteed that the product is still available at these stores.",
    inStore: 'In-store',
    loading: 'Looking for stores',
    noResults: 'No results found',
  },
  availableAt: 'Available at {{name}}',
  kmAway: '{{km}} km away',
  seeAllRetailers: 'See all retailers',
  loadMoreReviews: 'Load more reviews',
  byBrand: 'by {{name}}',
};

/**
 * noMatch tells the user to choose from the list, while noResults reports that nothing was found,
 * so the two are not interchangeable.
 */
export const products: Copy['products'] = {
  categories: {
    noMatch: 'No matching categories. Please choose one from the list',
    noResults: 'No categories found',
  },
  subcategories: {
    noMatch: 'No matching subcategories. Please choose one from the list',
    noResults: 'No subcategories found',
  },
};

/**
 * sortDisplay repeats the three sort keys and labels of brand.sort, so a reworded label has to be
 * changed in both places to stay the same.
 */
export const productFilters: Copy['productFilters'] = {
  header: 'Filters',
  allCategories: 'All categories',
  loading: 'Loading...',
  brandCat: 'Brand category',
  category: 'Category',
  subcat: 'Subcategory',
  apply: 'Apply',
  sortDisplay: {
    recent: 'recent',
    'most reviewed': 'most reviewed',
    'best rated': 'best rated',
  },
};

/**
 * The "this" texts refer to one particular product or dish, the "a" texts to any.
 */
export const rdbp: Copy['rdbp'] = {
  reviewThisProduct: 'Review this product',
  reviewThisDish: 'Review this dish',
  reviewAProduct: 'Review a product',
  reviewADish: 'Review a dish',
};

export const retailer: Copy['retailer'] = {
  website: 'Website',
  directions: 'Directions',
};

/**
 * Unlike product.retailers.whereToBuy, which is a bare heading, this title names the product
 * through {{name}}.
 */
export const whereToBuy: Copy['whereToBuy'] = {
  title: 'Where to buy {{name}}',
};
