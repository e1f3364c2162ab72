/*
 * Turns a tap on a follow button into a wish for the opposite state, and gives `wish` the means to
 * show it in the store, send it to the server and look up what the server has. A table holds what
 * differs between brands and restaurants: the path, the list in the account and the action.
 */
import { http } from '@/api/http';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import { FOLLOWING_BRAND, UNFOLLOWING_BRAND } from '@/state/brands/actionTypes';
import { FOLLOWING_RESTAURANT, UNFOLLOWING_RESTAURANT } from '@/state/restaurants/actionTypes';
import type { AppAction, AppThunk } from '@/state/types';

import { wish } from './lastWish';
import { readAccount } from './users/readAccount';

/**
 * The keys are also field names in the request: `brand` sends `{ brand: _id }`, so renaming one
 * changes what the server gets.
 */
const followed = {
  brand: {
    path: 'update/followBrand',
    list: 'followedBrands',
    action: (isFollowed: boolean, viewerID: string, brandID: string): AppAction => ({
      type: isFollowed ? FOLLOWING_BRAND : UNFOLLOWING_BRAND,
      viewerID,
      brandID,
    }),
  },
  restaurant: {
    path: 'update/followRestaurant',
    list: 'followedRestaurants',
    action: (isFollowed: boolean, viewerID: string, restaurantID: string): AppAction => ({
      type: isFollowed ? FOLLOWING_RESTAURANT : UNFOLLOWING_RESTAURANT,
      viewerID,
      restaurantID,
    }),
  },
} as const;

export interface FollowTap {
  viewerID?: string;
  /** The state before the tap. */
  isFollowing: boolean;
}

/** Follows or unfollows a brand or a restaurant. */
export const toggleFollow =
  (entity: keyof typeof followed, _id: string | undefined, tap: FollowTap): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!_id) return;
    const { viewerID = '', isFollowing } = tap;
    const { path, list, action } = followed[entity];
    await wish({
      about: `follow ${entity} ${_id}`,
      isOn: !isFollowing,
      show: (isFollowed) => dispatch(action(isFollowed, viewerID, _id)),
      async send(isFollowed) {
        const type = isFollowed ? 'add' : 'remove';
        const { data } = await http.put(`${config.api.users}${path}`, { [entity]: _id, type, platform: device.os });
        return data?.success === true;
      },
      // Undefined, not false, when the account or its list could not be read.
      look: async () => (await dispatch(readAccount(viewerID)))?.[list]?.includes(_id),
    });
  };
