/*
 * English wording for finding restaurants and dishes: the search, its filters, location access and
 * the cuisine picker. Longer entries are nested by the state they describe, such as a refused
 * permission or an empty result, so the screen picks a group first and then reads the parts inside
 * it.
 */
import type { Copy } from '../../copy';

/**
 * The limit of three cuisines is written into both choose and fullySelected, so raising it means
 * editing both. fullySelected is a fixed text for the full state and has no slot for a running
 * count.
 */
export const cuisines: Copy['cuisines'] = {
  header: 'Cuisines',
  choose: 'Choose up to 3',
  apply: 'Apply',
  noResults: 'No matching cuisines. Please choose one from the list',
  fullySelected: '3 / 3 cuisines selected',
  noSelected: 'No cuisines selected',
  filter: 'Filter cuisines',
};

/**
 * resultsNear is the start of a phrase completed by a place: joined to yourCurrentLocation it
 * reads "Results near your current location". subtitleIOS14 also mentions Precise Location because
 * iOS 14 lets people grant only an approximate position. The three groups in noResults separate an
 * empty area, a search without matches and filters that exclude everything, each with a button for
 * its own way out.
 */
export const dining: Copy['dining'] = {
  header: 'Dining',
  dishes: 'Dishes',
  restaurants: 'Restaurants',
  search: 'Search',
  restaurantsOrCuisines: 'Restaurants or cuisines',
  searchHere: 'Search here',
  resultsNear: 'Results near',
  currentLocation: 'Current location',
  yourCurrentLocation: 'your current location',
  here: 'here',
  change: 'Change',
  searchForALocation: 'Search for a location',
  useCurrentLocation: 'Use current location',
  searchForLocationBy: 'Search by city, neighborhood or street',
  addressLookupError: 'An error has occurred with our location search service',
  locationDenied: {
    title: 'Find vegan food near you',
    subtitle: "Allow location access in your settings to see what's around you",
    subtitleIOS14: "Allow location access and turn on Precise Location in your settings to see what's around you",
    skip: 'Not now',
    settings: 'Open settings',
  },
  locationPermOverlay: {
    title: 'See the vegan options around you',
    cta: 'Allow location access',
  },
  seeMoreResults: 'See more results',
  thisPlaceHasNoReviews: 'This place has no reviews yet',
  filters: {
    filters: 'Filters',
    loading: 'Loading...',
    reset: 'Reset',
    apply: 'Apply',
    option: 'Show',
    optionDisplay: {
      restaurants: 'Restaurants',
      dishes: 'Dishes',
    },
    sort: 'Sort by',
    sortDisplay: {
      recommended: 'Recommended',
      distance: 'Distance',
    },
    price: 'Price',
    priceDisplay: {
      all: 'All',
      '$': '$',
      '$$': '$$',
      '$$$': '$$$',
      '$$$$': '$$$$',
    },
  },
  addRestaurant: {
    ctaText: "Can't find the restaurant you're looking for?",
    ctaSubtext: 'Ask us to add it',
  },
  endOfResults: {
    end: "You've reached the end of the results",
  },
  noResults: {
    noQueryUsed: {
      ctaText: 'No results near here',
      ctaSubtext: 'Try another location to find more vegan options',
      buttonText: 'Change location',
    },
    queryUsed: {
      ctaText: 'No results found',
      ctaSubtext: 'Check the spelling or try another search',
      buttonText: 'Clear search',
    },
    changeFilters: {
      ctaText: 'Nothing matches your filters',
      ctaSubtext: 'Try again with fewer filters',
      buttonText: 'Change filters',
    },
  },
  closed: 'Closed',
};

export const locationPermission: Copy['locationPermission'] = {
  title: 'Find vegan options near you',
  subtitle: 'Allow location access to see the restaurants and dishes around you',
  allow: 'Allow',
  notNow: 'Not now',
};
