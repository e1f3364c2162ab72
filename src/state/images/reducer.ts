/*
 * Keeps photos apart from the lists that show them. `all` holds the records of dishes and products
 * together, while `dish` and `product` hold ids and paging progress under the id of their subject.
 * A received page reaches all three reducers in one dispatch: `all` takes the records and the
 * matching list takes their ids. The selectors join the two again.
 */
import { combineReducers } from '@reduxjs/toolkit';

import { patched, withRecords } from '../records/entityTable';
import type { ImageRecord } from '../records/image';
import type { EntityTable } from '../shapes';
import * as types from './actionTypes';
import * as lists from './photoLists';
import type { PhotoLists } from './photoLists';

/**
 * In `UPDATED_IMAGES`, `_id` is the photo's own id. The literals must equal the constants in
 * `./actionTypes`, because the `case` labels narrow the union by them.
 */
export type ImagesAction =
  | { type: 'UPDATED_IMAGES'; _id: string; value: Partial<ImageRecord> }
  /** `_id`: here and below, the dish or product in the photos. */
  | {
      type:
        | 'FETCHING_IMAGES_DISH'
        | 'ERROR_FETCHING_IMAGES_DISH'
        | 'FETCHING_IMAGES_DISH_MORE'
        | 'ERROR_FETCHING_IMAGES_DISH_MORE'
        | 'FETCHING_IMAGES_PRODUCT'
        | 'ERROR_FETCHING_IMAGES_PRODUCT'
        | 'FETCHING_IMAGES_PRODUCT_MORE'
        | 'ERROR_FETCHING_IMAGES_PRODUCT_MORE';
      _id: string;
    }
  | { type: 'RECEIVED_IMAGES_DISH' | 'RECEIVED_IMAGES_PRODUCT'; _id: string; data: ImageRecord[]; totalCount?: number }
  | { type: 'RECEIVED_IMAGES_DISH_MORE' | 'RECEIVED_IMAGES_PRODUCT_MORE'; _id: string; data: ImageRecord[] };

/**
 * Constants rather than `{}` in each default parameter, so an untouched state is one and the same
 * object.
 */
const noImages: EntityTable<ImageRecord> = {};
const noLists: PhotoLists = {};

/**
 * A photo that belongs to both a dish and a product has one record here, so one update shows in
 * both lists.
 */
function all(state = noImages, action: ImagesAction): EntityTable<ImageRecord> {
  switch (action.type) {
    case types.RECEIVED_IMAGES_DISH:
    case types.RECEIVED_IMAGES_DISH_MORE:
    case types.RECEIVED_IMAGES_PRODUCT:
    case types.RECEIVED_IMAGES_PRODUCT_MORE:
      return withRecords(state, action.data);
    // Changes the record only; the lists hold ids and need no update.
    case types.UPDATED_IMAGES:
      return patched(state, action._id, action.value);
    default:
      return state;
  }
}

function dish(state = noLists, action: ImagesAction): PhotoLists {
  switch (action.type) {
    case types.FETCHING_IMAGES_DISH:
      return lists.firstPageRequested(state, action._id);
    case types.RECEIVED_IMAGES_DISH:
      return lists.firstPageReceived(state, action);
    case types.FETCHING_IMAGES_DISH_MORE:
      return lists.nextPageRequested(state, action._id);
    case types.RECEIVED_IMAGES_DISH_MORE:
      return lists.nextPageReceived(state, action);
    // A failed first page and a failed next page end alike. `lists.failure` names neither `items`
    // nor `skip`, so photos already listed stay, and the same page can be requested again.
    case types.ERROR_FETCHING_IMAGES_DISH:
    case types.ERROR_FETCHING_IMAGES_DISH_MORE:
      return patched(state, action._id, lists.failure);
    default:
      return state;
  }
}

/**
 * Takes the same steps as `dish`, but answers only to the product actions, so loading one never
 * marks the other as loading.
 */
function product(state = noLists, action: ImagesAction): PhotoLists {
  switch (action.type) {
    case types.FETCHING_IMAGES_PRODUCT:
      return lists.firstPageRequested(state, action._id);
    case types.RECEIVED_IMAGES_PRODUCT:
      return lists.firstPageReceived(state, action);
    case types.FETCHING_IMAGES_PRODUCT_MORE:
      return lists.nextPageRequested(state, action._id);
    case types.RECEIVED_IMAGES_PRODUCT_MORE:
      return lists.nextPageReceived(state, action);
    case types.ERROR_FETCHING_IMAGES_PRODUCT:
    case types.ERROR_FETCHING_IMAGES_PRODUCT_MORE:
      return patched(state, action._id, lists.failure);
    default:
      return state;
  }
}

export const imagesReducer = combineReducers({ all, dish, product });
