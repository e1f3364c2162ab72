/*
 * Stores dish records once, by id, in `all`; the restaurant lists and the review search hold ids
 * that point into that table, and `slug` leads from short ids to ids. `combineReducers` passes
 * every action to all four parts, so one received page both updates the records and extends a
 * list. Selectors then join ids and records again.
 */
import { combineReducers } from '@reduxjs/toolkit';

import type { DishRecord } from '../records/dish';
import { patched, withPartialRecords, withSlug, withWholeRecord } from '../records/entityTable';
import * as pages from '../records/pagedIds';
import type { Entity } from '../shapes';
import * as types from './actionTypes';

/**
 * Besides the dish, an entry carries the state of its own request. `complete` is true after the
 * whole record was read.
 */
export type DishEntry = Entity<DishRecord & { complete: boolean }>;

export type DishesAction =
  /** `_id`: the dish, or the restaurant whose dishes are listed. */
  | {
      type:
        | 'FETCHING_DISH'
        | 'ERROR_FETCHING_DISH'
        | 'FETCHING_DISHES_RESTAURANT_INITIAL'
        | 'ERROR_FETCHING_DISHES_RESTAURANT_INITIAL'
        | 'FETCHING_DISHES_RESTAURANT_MORE'
        | 'ERROR_FETCHING_DISHES_RESTAURANT_MORE';
      _id: string;
    }
  | { type: 'RECEIVED_DISH'; data: DishRecord }
  | { type: 'UPDATED_DISHES'; _id: string; value?: DishEntry | null }
  /** `_id`: the restaurant that serves these. */
  | {
      type:
        | 'RECEIVED_DISHES_RESTAURANT_INITIAL'
        | 'RECEIVED_DISHES_RESTAURANT_MORE'
        | 'RECEIVED_DISHES_POST_INITIAL'
        | 'RECEIVED_DISHES_POST_MORE';
      data: DishRecord[];
      _id: string;
    }
  /** The search for the dish that a new review is about. */
  | {
      type:
        | 'FETCHING_DISHES_POST_INITIAL'
        | 'ERROR_FETCHING_DISHES_POST_INITIAL'
        | 'FETCHING_DISHES_POST_MORE'
        | 'ERROR_FETCHING_DISHES_POST_MORE';
    }
  | { type: 'UPDATE_DISHES_POST_QUERY'; value: string };

/** A deleted dish leaves null behind. */
type DishTable = Record<string, DishEntry | null>;

const noDishes: DishTable = {};

function all(state = noDishes, action: DishesAction): DishTable {
  switch (action.type) {
    case types.FETCHING_DISH:
      return patched(state, action._id, { isLoading: true, error: false });
    case types.RECEIVED_DISH:
      // Replaces rather than merges, so a field that the new record lacks disappears from the
      // stored dish.
      return withWholeRecord(state, action.data);
    case types.ERROR_FETCHING_DISH:
      return patched(state, action._id, { isLoading: false, error: true });
    case types.UPDATED_DISHES:
      // A given value is merged into the dish, so it may hold just the changed fields. Null and a
      // missing value both mark the dish as deleted.
      return action.value ? patched(state, action._id, action.value) : { ...state, [action._id]: null };
    case types.RECEIVED_DISHES_RESTAURANT_INITIAL:
    case types.RECEIVED_DISHES_RESTAURANT_MORE:
    case types.RECEIVED_DISHES_POST_INITIAL:
    case types.RECEIVED_DISHES_POST_MORE:
      // Lists may lack fields that a full read has brought, such as the description. Merging keeps
      // those; replacing would lose them.
      return withPartialRecords(state, action.data);
    default:
      return state;
  }
}

const noLists: pages.ListsByOwner<pages.PagedIds> = {};

/** The dishes of each restaurant that was opened. */
function restaurant(state = noLists, action: DishesAction): typeof noLists {
  // Applies a change to one restaurant's list, beginning with an empty one if there is none yet.
  // Because the id comes from the action, a late answer for r1 lands in r1's list even if r2 was
  // opened meanwhile.
  const changed = (id: string, change: (list: pages.PagedIds) => pages.PagedIds) =>
    pages.changedList(state, id, pages.emptyList, change);
  switch (action.type) {
    case types.FETCHING_DISHES_RESTAURANT_INITIAL:
      return changed(action._id, pages.firstPageRequested);
    case types.RECEIVED_DISHES_RESTAURANT_INITIAL:
      return changed(action._id, (list) => pages.firstPageReceived(list, action.data));
    case types.ERROR_FETCHING_DISHES_RESTAURANT_INITIAL:
      return changed(action._id, pages.firstPageFailed);
    case types.FETCHING_DISHES_RESTAURANT_MORE:
      return changed(action._id, pages.nextPageRequested);
    case types.RECEIVED_DISHES_RESTAURANT_MORE:
      return changed(action._id, (list) => pages.nextPageReceived(list, action.data));
    case types.ERROR_FETCHING_DISHES_RESTAURANT_MORE:
      return changed(action._id, pages.nextPageFailed);
    default:
      return state;
  }
}

/** The search for the dish that a new review is about. */
function post(state = pages.emptySearch, action: DishesAction): pages.ItemSearch {
  switch (action.type) {
    case types.FETCHING_DISHES_POST_INITIAL:
      // Empties the results and keeps the text and the restaurant's id, so the search can run
      // again with the same input.
      return pages.searchStarted(state);
    case types.RECEIVED_DISHES_POST_INITIAL:
      // The restaurant is recorded with its results, since the request actions of this search do
      // not name one.
      return { ...pages.firstPageReceived(state, action.data), _id: action._id };
    case types.ERROR_FETCHING_DISHES_POST_INITIAL:
      return pages.firstPageFailed(state);
    case types.FETCHING_DISHES_POST_MORE:
      return pages.nextPageRequested(state);
    case types.RECEIVED_DISHES_POST_MORE:
      // Clears the error explicitly, so that a page that arrives after a failed one does not leave
      // the search marked as failed.
      return { ...pages.nextPageReceived(state, action.data), error: false };
    case types.ERROR_FETCHING_DISHES_POST_MORE:
      return pages.nextPageFailed(state);
    case types.UPDATE_DISHES_POST_QUERY:
      // Changes the text alone: the results of the previous text stay until a new search starts.
      return { ...state, query: action.value };
    default:
      return state;
  }
}

/**
 * Grows only when a whole dish is read; dishes that come with lists add nothing here.
 */
const noSlugs: Readonly<Record<string, string>> = {};

/** The id of each dish, by the short id that links have. */
const slug = (state = noSlugs, action: DishesAction) =>
  action.type === types.RECEIVED_DISH ? withSlug(state, action.data) : state;

export const dishesReducer = combineReducers({ all, restaurant, post, slug });
