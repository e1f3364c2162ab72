import { combineReducers } from '@reduxjs/toolkit';

import { withRecords } from '../records/entityTable';
import type { PartnerRecord } from '../records/impact';
import { idsOf } from '../records/pagedIds';
import type { IdList } from '../shapes';
import * as types from './actionTypes';

export type PartnersAction =
  | { type: typeof types.FETCHING_PARTNERS | typeof types.ERROR_FETCHING_PARTNERS }
  | { type: typeof types.RECEIVED_PARTNERS; data: PartnerRecord[] };

type PartnerTable = Record<string, PartnerRecord>;

const noPartners: PartnerTable = {};

const all = (state = noPartners, action: PartnersAction): PartnerTable =>
  action.type === types.RECEIVED_PARTNERS ? withRecords(state, action.data) : state;

const emptyList: IdList = { isLoading: false, items: [], error: false };

/** The partners to whom credits can be given now. */
function challenge(state = emptyList, action: PartnersAction): IdList {
  switch (action.type) {
    case types.FETCHING_PARTNERS:
      return { ...state, isLoading: true, error: false };
    case types.RECEIVED_PARTNERS:
      return { isLoading: false, items: idsOf(action.data), error: false };
    case types.ERROR_FETCHING_PARTNERS:
      return { isLoading: false, items: [], error: true };
    default:
      return state;
  }
}

export const partnersReducer = combineReducers({ all, challenge });
