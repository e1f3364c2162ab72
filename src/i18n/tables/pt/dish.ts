/*
 * English wording for a dish page, dish lists and their filters.
 */
import type { Copy } from '../../copy';

export const dish: Copy['dish'] = {
  description: 'Description',
  allergens: 'Allergens',
  ingredients: 'Ingredients',
  noReviews: 'This dish has no reviews yet. Be the first!',
  noDish: 'No dish found',
  notAvailable: 'This dish is no longer available',
  fetching: 'Fetching dish...',
  seeAllLocations: 'See all locations',
  multipleLocations: 'Multiple Locations',
  sponsored: 'Sponsored',
};

/**
 * noDishes is for a list that is empty in itself, noFiltered for one emptied by the chosen
 * filters.
 */
export const dishes: Copy['dishes'] = {
  noDishes: 'No dishes found',
  noFiltered: 'No dishes match your filters',
};

/**
 * The sortDisplay labels are lower case, unlike their neighbours. Price keys equal their labels
 * except all, which is shown as All.
 */
export const dishFilters: Copy['dishFilters'] = {
  sort: 'Sort by',
  cuisines: 'Cuisines',
  price: 'Price',
  anyPrice: 'Any price',
  apply: 'Apply',
  loading: 'Loading...',
  allCuisines: 'All cuisines',
  sortDisplay: {
    recent: 'recent',
    'most reviewed': 'most reviewed',
    'best rated': 'best rated',
  },
  priceDisplay: {
    all: 'All',
    '$': '$',
    '$$': '$$',
    '$$$': '$$$',
    '$$$$': '$$$$',
  },
};
