/*
 * Supplies the texts for restaurant pages, for the form that asks for a missing restaurant to be
 * added, and for the poke feature that asks a business for more vegan options. Everything is
 * constant data checked against slices of Copy. Several strings are fragments that read properly
 * when a name or another fragment stands beside them, so check the assembled sentence before
 * rewording one.
 */
import type { Copy } from '../../copy';

/**
 * The errors cover the name, email, restaurant name, address, city and country; remarks has no
 * message of its own. Email has two, because an empty field and a malformed address are different
 * mistakes. submitSuccessFoot stops after "added" without a full stop, which leaves the sentence
 * open for the restaurant's name.
 */
export const addRestaurant: Copy['addRestaurant'] = {
  closeActionButton: 'Close',
  title: 'Add a new restaurant',
  emailLabel: 'Your email',
  nameLabel: 'Your name',
  remarksLabel: 'Remarks',
  remarksPlaceholder: 'Is there anything else we should take note of?',
  restaurantNameLabel: 'Restaurant name',
  restaurantNamePlaceholder: 'Enter restaurant name',
  restaurantAddressLabel: 'Restaurant address',
  restaurantAddressPlaceholder: 'Full address',
  restaurantCityLabel: 'Restaurant city',
  restaurantCityPlaceholder: 'City',
  restaurantCountryLabel: 'Restaurant country',
  restaurantCountryPlaceholder: 'Country',
  submitLabel: 'Submit',
  submitSuccessHead: 'Thank you for your request!',
  submitSuccessBody: 'By adding more restaurants, you’re helping others in the community find vegan options near you.',
  submitSuccessFoot: 'We’ll drop you an email once we’ve added',
  submitError: 'There was a problem sending your request. Please try again.',
  request: 'Request for it to be added',
  didNotFind: "Didn't find the restaurant you were looking for?",
  errors: {
    noName: 'Your name is required',
    noEmail: 'Your email is required',
    invalidEmail: 'That email is invalid',
    noRestaurantName: "The restaurant's name is required",
    noAddress: 'An address is required',
    noCity: 'The city is required',
    noCountry: 'The country is required',
  },
};

export const multipleLocations: Copy['multipleLocations'] = {
  allOutlets: 'All Outlets',
  availableAt: 'Available At',
};

/**
 * noPokes takes two values that have to agree: "restaurant" goes with "dishes" and "brand" with
 * "products". The first pair gives "we will send a request to the restaurant to add more vegan
 * dishes."
 */
export const poked: Copy['poked'] = {
  header: 'Poked',
  fetching: 'Fetching your poked businesses',
  noPokesTitle: 'What is poke?',
  sections: {
    restaurants: 'restaurants',
    brands: 'brands',
  },
  poked: 'poked',
  noPokes: 'After you click poke, we will send a request to the {{restaurantOrBrand}} to add more vegan {{dishOrProduct}}.',
};

/**
 * description and alreadyPoked hold the same lower-case ending, one to follow "Poke" and a name,
 * the other to follow "You poked" and a name. Capitalising either would break the joined sentence.
 */
export const pokeModal: Copy['pokeModal'] = {
  pokeGrammar: 'Poke',
  description: 'to offer more sustainable, vegan options',
  drivechange: 'Drive change',
  explanation: 'Your poke sends an email to business owners and managers to offer more sustainable, vegan options',
  whatDoesItDo: 'What happens when you poke?',
  youPoked: 'You poked',
  alreadyPoked: 'to offer more sustainable, vegan options',
  pokeBusiness: 'Poke this business to offer more sustainable, vegan options',
};

/**
 * closed means shut for good, as its capitals stress, and not merely outside opening hours.
 */
export const restaurant: Copy['restaurant'] = {
  call: 'call',
  map: 'map',
  menu: 'menu',
  website: 'website',
  closed: 'PERMANENTLY CLOSED',
  noReviews: 'No reviews yet',
  dishes: 'Dishes',
  seeAllOutlets: 'See all outlets',
  today: 'Today',
  fetching: 'Fetching restaurant...',
  notFound: 'No restaurant found',
  openingHours: 'Opening Hours',
  tellUsMore: 'Tell us more about this place',
  noDishes: 'There are no dishes yet. Be the first to review one!',
  moreOutlets: 'More outlets',
};
