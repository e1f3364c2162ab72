/*
 * Stores restaurants in one table by id, and beside it the ids of the places near the viewer and
 * an index from short link ids to ids. Actions with a single restaurant or a list of them fill the
 * table, and some feed a second part as well: the nearby list takes the ids of the same answer
 * whose records go into the table. What the viewer does, such as poking a place or answering
 * questions about it, changes only the table entry.
 */
import { combineReducers } from '@reduxjs/toolkit';

import { loaded, patched, withPartialRecords, withSlug } from '../records/entityTable';
import { withId, withoutId } from '../records/idSet';
import { idsOf } from '../records/pagedIds';
import type { RestaurantRecord } from '../records/restaurant';
import { getEntry } from '../getEntry';
import type { Entity } from '../shapes';
import * as types from './actionTypes';
import { type RestaurantAnswers, withAnswers } from './tallies';

/** `submittingOptionals`: what the member tells about the place is being sent. */
export type RestaurantEntry = Entity<RestaurantRecord & { submittingOptionals: boolean }>;

type ByViewer = { restaurantID: string; viewerID: string };

/**
 * The types are written out as strings here, while the reducers compare with the constants in
 * `types`. Both must agree, or a `case` no longer narrows the action to its fields.
 */
export type RestaurantsAction =
  | { type: 'FETCHING_RESTAURANT' | 'ERROR_FETCHING_RESTAURANT'; _id: string }
  | { type: 'RECEIVED_RESTAURANT' | 'RECEIVED_RESTAURANTS_POST_GOOGLE'; data: RestaurantRecord }
  | { type: 'UPDATED_RESTAURANTS'; _id: string; value: RestaurantEntry }
  | { type: 'FETCHING_RESTAURANTS_POST' | 'ERROR_FETCHING_RESTAURANTS_POST' }
  | { type: 'RECEIVED_RESTAURANTS_POST'; data: RestaurantRecord[] }
  | ({
      type: 'FOLLOWING_RESTAURANT' | 'UNFOLLOWING_RESTAURANT' | 'POKING_RESTAURANT' | 'UNPOKING_RESTAURANT';
    } & ByViewer)
  | ({ type: 'RESTAURANT_INFO_PROVIDED'; optionals: RestaurantAnswers } & ByViewer);

type RestaurantTable = Record<string, RestaurantEntry>;

const noRestaurants: RestaurantTable = {};

/**
 * Poking and unpoking differ only in `change`, which adds or removes the viewer's id. If the
 * restaurant or its `votes` are missing, `change` receives undefined instead of a list.
 */
const withVotes = (
  state: RestaurantTable,
  { restaurantID, viewerID }: ByViewer,
  change: typeof withId,
): RestaurantTable => patched(state, restaurantID, { votes: change(getEntry(state, restaurantID)?.votes, viewerID) });

function all(state = noRestaurants, action: RestaurantsAction): RestaurantTable {
  switch (action.type) {
    case types.FETCHING_RESTAURANT:
      // Passes only the two flags, so that the reload doesn't have to bring a whole record.
      return patched(state, action._id, { isLoading: true, error: false });
    case types.RECEIVED_RESTAURANT:
    case types.RECEIVED_RESTAURANTS_POST_GOOGLE:
      // Replaces the whole entry: a field that only the old one had, such as
      // `submittingOptionals`, is dropped. `loaded` comes last, so its flags win over fields of
      // the same name in the data.
      return { ...state, [action.data._id]: { ...action.data, ...loaded } };
    case types.ERROR_FETCHING_RESTAURANT:
      // Without a connection, a record that was read before can still be shown.
      return patched(state, action._id, { isLoading: false, error: true });
    case types.UPDATED_RESTAURANTS:
      return patched(state, action._id, action.value);
    case types.RECEIVED_RESTAURANTS_POST:
      return withPartialRecords(state, action.data);
    case types.POKING_RESTAURANT:
      return withVotes(state, action, withId);
    case types.UNPOKING_RESTAURANT:
      return withVotes(state, action, withoutId);
    case types.RESTAURANT_INFO_PROVIDED: {
      const restaurant = getEntry(state, action.restaurantID);
      // The answers are worked into an existing record. For an unknown restaurant the same state
      // is returned, so no entry arises from answers alone.
      return restaurant ? { ...state, [action.restaurantID]: withAnswers(restaurant, action.optionals) } : state;
    }
    default:
      return state;
  }
}

/**
 * `items` holds ids only; the records are looked up in `all`, which handles the same action.
 */
interface NearbyRestaurants {
  isLoading: boolean;
  items: string[];
  error: boolean;
  fetched: boolean;
}

/** Counts as loading from the start, since the form asks for the places as soon as it opens. */
const notAskedYet: NearbyRestaurants = { isLoading: true, items: [], error: false, fetched: false };

/** `state.restaurants.review`: the places near the viewer, which the form of a new review offers. */
function review(state = notAskedYet, action: RestaurantsAction): NearbyRestaurants {
  switch (action.type) {
    case types.FETCHING_RESTAURANTS_POST:
      // The places found before stay listed while new ones are requested.
      return { ...state, isLoading: true, error: false };
    case types.RECEIVED_RESTAURANTS_POST:
      // The new ids replace the old ones, in the order of the answer. `loaded` supplies the two
      // fields not written here, `isLoading` and `error`.
      return { ...loaded, items: idsOf(action.data), fetched: true };
    case types.ERROR_FETCHING_RESTAURANTS_POST:
      // `fetched` is left alone: false if the first request failed, still true if an earlier one
      // had succeeded.
      return { ...state, isLoading: false, error: true };
    default:
      return state;
  }
}

/**
 * Grows only with `RECEIVED_RESTAURANT`; restaurants that arrive in a list or by
 * `RECEIVED_RESTAURANTS_POST_GOOGLE` are not entered.
 */
const noSlugs: Readonly<Record<string, string>> = {};

/** The id of each restaurant, by the short id that links have. */
const slug = (state = noSlugs, action: RestaurantsAction) =>
  action.type === types.RECEIVED_RESTAURANT ? withSlug(state, action.data) : state;

export const restaurantsReducer = combineReducers({ all, review, slug });
