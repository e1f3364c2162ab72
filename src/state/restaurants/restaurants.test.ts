/*
 * Sends restaurant actions through a real store and checks what the selectors and the restaurants
 * state give back. The helper stateAfter dispatches a sequence into a new store, and forkAfter
 * puts the receipt of one sample restaurant in front of that sequence. Most expectations are
 * measured against the sample record, so its tallies are the starting numbers for the arithmetic
 * in the tests.
 */
import type { RestaurantRecord } from '../records/restaurant';
import { makeStore } from '../store';
import type { RestaurantsAction } from './reducer';
import { selectNearbyRestaurants, selectRestaurant } from './selectors';
import type { RestaurantAnswers } from './tallies';

/**
 * In price, total is the sum of the chosen levels, 2 × 1 + 1 × 2 = 4, and count is the number of
 * votes. In friendliness, total is the number of votes itself.
 */
const fork: RestaurantRecord = {
  _id: 'r1',
  slugId: '12345678',
  name: 'Green Fork',
  categories: ['Thai'],
  price: { 1: 2, 2: 1, 3: 0, 4: 0, count: 3, total: 4 },
  friendliness: { not: 1, quite: 0, very: 0, total: 1, average: 0 },
  votes: ['ann'],
};

const received: RestaurantsAction = { type: 'RECEIVED_RESTAURANT', data: fork };

function stateAfter(...actions: RestaurantsAction[]) {
  // Each call makes its own store, so no test sees restaurants that another one has received.
  const store = makeStore();
  actions.forEach(store.dispatch);
  return store.getState();
}

const forkAfter = (...actions: RestaurantsAction[]) => selectRestaurant(stateAfter(received, ...actions), 'r1');

test('a known restaurant stays when reading it again fails', () => {
  const failed = forkAfter(
    { type: 'FETCHING_RESTAURANT', _id: 'r1' },
    { type: 'ERROR_FETCHING_RESTAURANT', _id: 'r1' },
  );
  expect(failed).toMatchObject({ ...fork, isLoading: false, error: true });
});

test('a poke counts once and can be taken back', () => {
  const ben = { restaurantID: 'r1', viewerID: 'ben' };
  const poke: RestaurantsAction = { type: 'POKING_RESTAURANT', ...ben };
  const unpoke: RestaurantsAction = { type: 'UNPOKING_RESTAURANT', ...ben };
  expect(forkAfter(poke, poke).votes).toEqual(['ann', 'ben']);
  expect(forkAfter(poke, unpoke)).toMatchObject(fork);
  // Taking back a poke on a restaurant that was not received still creates an entry, but with an
  // empty list of votes and no other field.
  expect(stateAfter(unpoke).restaurants.all).toEqual({ r1: { votes: [] } });
});

describe('information from a member', () => {
  const told = (optionals: RestaurantAnswers): RestaurantsAction => ({
    type: 'RESTAURANT_INFO_PROVIDED',
    ...{ restaurantID: 'r1', viewerID: 'ben', optionals },
  });

  test('is added to the restaurant’s price and friendliness ratings', () => {
    const { categories, friendliness } = fork;
    // Three characters mean level 3, so count goes from 3 to 4, total from 4 to 7, and the average
    // is 7 / 4 = 1.75.
    expect(forkAfter(told({ price: '$$$' }))).toMatchObject({
      price: { 1: 2, 2: 1, 3: 1, 4: 0, count: 4, total: 7, average: 1.75 },
      ...{ categories, friendliness },
    });
    const votes = { not: 1, quite: 0, very: 1, total: 2, average: 1 };
    expect(forkAfter(told({ friendliness: 2 })).friendliness).toEqual(votes);
    // No level has five characters and no friendliness level has the index 7, so both tallies stay
    // as they were.
    expect(forkAfter(told({ price: 'cheap', friendliness: 7 }))).toMatchObject(fork);
  });

  test('adds cuisines by title, whether they come as texts or as records', () => {
    // A title that is already there is added again. The record without a title and the null give
    // no text and are dropped.
    const tags = ['Thai', { _id: 'c1', title: 'Indian' }, { _id: 'c2' } as never, null as never];
    expect(forkAfter(told({ tags })).categories).toEqual(['Thai', 'Thai', 'Indian']);
  });

  test('can be the first about a restaurant, but does not create an unknown one', () => {
    const bare: RestaurantsAction = { type: 'RECEIVED_RESTAURANT', data: { _id: 'r1', name: 'New' } };
    expect(forkAfter(bare, told({ price: '$$' })).price).toMatchObject({ 2: 1, count: 1, total: 2, average: 2 });
    expect(stateAfter(told({ price: '$' })).restaurants.all).toEqual({});
  });
});

test('nearby restaurants stay while they are requested again, and when that fails', () => {
  const nearby: RestaurantsAction = { type: 'RECEIVED_RESTAURANTS_POST', data: [fork] };
  // Before any request, the list already counts as loading, but not as fetched.
  expect(stateAfter().restaurants.review).toMatchObject({ isLoading: true, fetched: false });
  const state = stateAfter(nearby, { type: 'FETCHING_RESTAURANTS_POST' }, { type: 'ERROR_FETCHING_RESTAURANTS_POST' });
  expect(selectNearbyRestaurants(state)).toEqual([fork]);
  expect(state.restaurants.review).toMatchObject({ isLoading: false, error: true, fetched: true });
});
