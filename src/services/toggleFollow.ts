import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import { FOLLOWING_BRAND, UNFOLLOWING_BRAND } from '@/state/brands/actionTypes';
import { FOLLOWING_RESTAURANT, UNFOLLOWING_RESTAURANT } from '@/state/restaurants/actionTypes';
import type { AppThunk } from '@/state/types';

const followed = {
  brand: { path: 'update/followBrand', following: FOLLOWING_BRAND, unfollowing: UNFOLLOWING_BRAND },
  restaurant: {
    path: 'update/followRestaurant',
    following: FOLLOWING_RESTAURANT,
    unfollowing: UNFOLLOWING_RESTAURANT,
  },
};

export interface FollowTap {
  viewerID?: string;
  /** The state before the tap. */
  isFollowing: boolean;
}

/** Shows the change at once and takes it back when the server refuses. */
export const toggleFollow =
  (entity: keyof typeof followed, _id: string | undefined, tap: FollowTap): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!_id) return;
    const { viewerID, isFollowing } = tap;
    const { path, following, unfollowing } = followed[entity];
    const show = (isFollowed: boolean) =>
      dispatch({ type: isFollowed ? following : unfollowing, viewerID, [`${entity}ID`]: _id });

    show(!isFollowing);
    try {
      const type = isFollowing ? 'remove' : 'add';
      const { data } = await http.put(`${config.api.users}${path}`, { [entity]: _id, type, platform: device.os });
      if (isRefusal(data)) show(isFollowing);
    } catch {
      show(isFollowing);
    }
  };
