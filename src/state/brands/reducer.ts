import { combineReducers } from '@reduxjs/toolkit';

import type { BrandRecord } from '../records/brand';
import { loaded, patched, withSlug } from '../records/entityTable';
import type { Entity } from '../shapes';
import * as types from './actionTypes';

/** `submittingOptionals`: what the member tells about the brand is being sent. */
export type BrandEntry = Entity<BrandRecord & { submittingOptionals: boolean }>;

export type BrandsAction =
  | { type: 'FETCHING_BRAND' | 'ERROR_FETCHING_BRAND'; _id: string }
  | { type: 'RECEIVED_BRAND'; data: BrandRecord }
  | { type: 'UPDATED_BRANDS'; _id: string; value: BrandEntry }
  | { type: 'FOLLOWING_BRAND' | 'UNFOLLOWING_BRAND' | 'BRAND_INFO_PROVIDED'; brandID: string; viewerID: string };

type BrandTable = Record<string, BrandEntry>;

const noBrands: BrandTable = {};

function all(state = noBrands, action: BrandsAction): BrandTable {
  switch (action.type) {
    case types.FETCHING_BRAND:
      return patched(state, action._id, { isLoading: true, error: false });
    case types.RECEIVED_BRAND:
      return { ...state, [action.data._id]: { ...action.data, ...loaded } };
    case types.ERROR_FETCHING_BRAND:
      // Without a connection, a record that was read before can still be shown.
      return patched(state, action._id, { isLoading: false, error: true });
    case types.UPDATED_BRANDS:
      return patched(state, action._id, action.value);
    default:
      return state;
  }
}

const noSlugs: Readonly<Record<string, string>> = {};

/** The id of each brand, by the short id that links have. */
const slug = (state = noSlugs, action: BrandsAction) =>
  action.type === types.RECEIVED_BRAND ? withSlug(state, action.data) : state;

export const brandsReducer = combineReducers({ all, slug });
