/*
 * Keeps four independent parts of the state about donated credits: the viewer's gifts, the request
 * that makes a gift, the gifts of other members, and the totals. Every action reaches all four
 * reducers, and each picks out what concerns it. A successful gift therefore both completes the
 * request and puts pending rows into the viewer's list, which stay until the next fetched list
 * replaces them. A log-out resets the viewer's list and the request, while the other two parts
 * have no case for it.
 */
import { combineReducers } from '@reduxjs/toolkit';

import { LOG_OUT } from '../auth/actionTypes';
import type { RedemptionRecord, RedemptionStats } from '../records/impact';
import * as types from './actionTypes';

/**
 * `type` tells the members of the union apart, so inside a `case` TypeScript knows whether `data`,
 * `_id` or `partners` is there. A new action has to be added here before a reducer can read its
 * fields.
 */
export type RedemptionsAction =
  | {
      type:
        | typeof types.FETCHING_REDEEMED_REDEMPTIONS
        | typeof types.ERROR_FETCHING_REDEEMED_REDEMPTIONS
        | typeof types.FETCHING_REDEMPTION_STATS
        | typeof types.ERROR_FETCHING_REDEMPTION_STATS
        | typeof types.GIVING_TO_PARTNERS
        | typeof types.ERROR_GIVING_TO_PARTNERS
        | typeof types.RESET_GIVE_TO_PARTNERS
        | typeof LOG_OUT;
    }
  | { type: typeof types.RECEIVED_REDEEMED_REDEMPTIONS; data: RedemptionRecord[] }
  | {
      type: typeof types.FETCHING_REDEEMED_REDEMPTIONS_USER | typeof types.ERROR_FETCHING_REDEEMED_REDEMPTIONS_USER;
      _id: string;
    }
  | { type: typeof types.RECEIVED_REDEEMED_REDEMPTIONS_USER; _id: string; data: RedemptionRecord[] }
  | { type: typeof types.RECEIVED_REDEMPTION_STATS; data: Partial<GivingTotals> }
  /** `partners`: what each partner was given, by its id. */
  | { type: typeof types.GAVE_TO_PARTNERS; partners: Record<string, number> };

interface RedemptionList {
  isLoading: boolean;
  items: RedemptionRecord[];
  /**
   * Tells an empty answer from no answer yet, since `items` is empty in both cases.
   */
  fetched: boolean;
  error: boolean;
}

const emptyList: RedemptionList = { isLoading: false, items: [], fetched: false, error: false };

/** New gifts as the list shows them until it is fetched again. */
export function pendingGifts(partners: Record<string, number>): RedemptionRecord[] {
  // Read once, so all gifts of one action carry the same time.
  const now = Date.now();
  // One row for each partner, zero amounts included: `{ p1: 5, p2: 0 }` gives two rows.
  return Object.entries(partners).map(([partnerId, amount]) => ({
    partnerId,
    amount,
    status: 'pending',
    user: {},
    createdAt: now,
    updatedAt: now,
  }));
}

/** What the viewer has given. */
function redeemed(state = emptyList, action: RedemptionsAction): RedemptionList {
  switch (action.type) {
    case types.FETCHING_REDEEMED_REDEMPTIONS:
      // `items` and `fetched` stay, so a list that was read before can be shown during the reload.
      return { ...state, isLoading: true, error: false };
    case types.RECEIVED_REDEEMED_REDEMPTIONS:
      // Replaces the items instead of adding to them; otherwise a gift would appear twice, once as
      // pending and once as fetched.
      return { isLoading: false, items: action.data, fetched: true, error: false };
    case types.ERROR_FETCHING_REDEEMED_REDEMPTIONS:
      return { ...state, isLoading: false, error: true };
    case types.GAVE_TO_PARTNERS:
      // `fetched` stays as it was: before the first fetch, the list can hold new gifts and still
      // count as not fetched.
      return { ...state, isLoading: false, items: [...pendingGifts(action.partners), ...state.items] };
    case LOG_OUT:
      return emptyList;
    default:
      return state;
  }
}

type ListsByUser = Record<string, RedemptionList>;

const noLists: ListsByUser = {};

/** What other members have given, by their ids. */
function user(state = noLists, action: RedemptionsAction): ListsByUser {
  switch (action.type) {
    case types.FETCHING_REDEEMED_REDEMPTIONS_USER:
      // Starts from `emptyList`, so this member's earlier items are gone while loading. The lists
      // of other members are carried over untouched.
      return { ...state, [action._id]: { ...emptyList, isLoading: true } };
    case types.RECEIVED_REDEEMED_REDEMPTIONS_USER:
      return { ...state, [action._id]: { ...emptyList, items: action.data, fetched: true } };
    case types.ERROR_FETCHING_REDEEMED_REDEMPTIONS_USER: {
      // The first request for a member may fail with no list stored; without the fallback the new
      // entry would lack `items`.
      const list = state[action._id] ?? emptyList;
      return { ...state, [action._id]: { ...list, isLoading: false, fetched: false, error: true } };
    }
    default:
      return state;
  }
}

/**
 * At most one of the three is true, because each case below starts from `noGift` and sets a single
 * flag.
 */
interface Gift {
  isLoading: boolean;
  completed: boolean;
  error: boolean;
}

const noGift: Gift = { isLoading: false, completed: false, error: false };

/** The gift that is being made. */
function post(state = noGift, action: RedemptionsAction): Gift {
  switch (action.type) {
    case types.GIVING_TO_PARTNERS:
      return { ...noGift, isLoading: true };
    case types.GAVE_TO_PARTNERS:
      return { ...noGift, completed: true };
    case types.ERROR_GIVING_TO_PARTNERS:
      return { ...noGift, error: true };
    case types.RESET_GIVE_TO_PARTNERS:
    // A log-out ends the request.
    case LOG_OUT:
      // Returns the shared constant, so resetting twice yields the same object and counts as no
      // change.
      return noGift;
    default:
      return state;
  }
}

/** Screens count up from `totalDonated`, which was shown last time, to `newTotalDonated`. */
interface GivingTotals extends RedemptionStats {
  newTotalDonated: number;
}

const noTotals = {
  totalDonated: 0,
  newTotalDonated: 0,
  partnerCount: 0,
  lastFetchedDate: 0,
  isLoading: false,
  error: false,
};

function statistics(state = noTotals, action: RedemptionsAction): GivingTotals & typeof noTotals {
  switch (action.type) {
    case types.FETCHING_REDEMPTION_STATS:
      // Unlike the viewer's list, this keeps an earlier `error` until an answer arrives.
      return { ...state, isLoading: true };
    case types.RECEIVED_REDEMPTION_STATS:
      // `action.data` may hold only some of the totals. It is spread last over the old state, so
      // the fields it lacks keep their values: `{ partnerCount: 4 }` alone would leave both sums
      // as they were.
      return { ...state, isLoading: false, error: false, ...action.data };
    case types.ERROR_FETCHING_REDEMPTION_STATS:
      return { ...state, isLoading: false, error: true };
    default:
      return state;
  }
}

/**
 * The function names become the keys of the state, as in `state.redemptions.post`, so renaming a
 * function also moves its state.
 */
export const redemptionsReducer = combineReducers({ redeemed, post, user, statistics });
