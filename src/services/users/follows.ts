/*
 * Changes and reads who follows whom, and puts the results into the state. A tap goes through
 * `wish`, which gets the means to show, send and look up a follow, while the plain reads go
 * through `read` or `fetchData`. The look-up after a tap and `checkFollowing` share one request,
 * whose answer is keyed by member id.
 */
import { http } from '@/api/http';
import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import { marketing } from '@/platform/marketing';
import { FETCHING_FOLLOW_STATUS, RECEIVED_FOLLOW_STATUS, SET_FOLLOW_STATUS } from '@/state/follows/actionTypes';
import type { FollowStatus } from '@/state/follows/reducer';
import type { AppThunk } from '@/state/types';
import { RECEIVED_USER_FOLLOWING_FOLLOWERS_COUNT } from '@/state/users/actionTypes';

import { memberCollectionsUrl } from '../collections/paths';
import { fetchData } from '../fetchData';
import { getOSLanguage } from '../language';
import { wish } from '../lastWish';
import { getAnswer, read } from '../read';

interface Follow {
  userID?: string;
  viewerID?: string;
  /** The state before the tap. */
  isFollowing?: boolean;
}

const getFollowStatus = (users: string[]) => {
  // Each id gets its own `users` parameter, so one request can ask about several members.
  const ids = users.map((user) => toQuery({ users: user })).join('&');
  return getAnswer<FollowStatus>(`${config.api.v2.users}/follow-status?${ids}`);
};

export const follow =
  ({ userID, viewerID, isFollowing = false }: Follow): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!userID || !viewerID) return;
    // The tap asks for the opposite of the state before it: with `isFollowing` false, `isOn` is
    // true and a post is sent; with true, a delete.
    await wish({
      about: `follow member ${userID}`,
      isOn: !isFollowing,
      show: (isFollowed) => dispatch({ type: SET_FOLLOW_STATUS, usersFollowStatus: { [userID]: isFollowed } }),
      async send(isFollowed) {
        const url = `${config.api.users}${pathSegment(userID)}/follow`;
        const { data } = await http.request({ url, method: isFollowed ? 'post' : 'delete' });
        // Only an explicit success counts. An answer without a body gives false here instead of
        // throwing.
        return data?.success === true;
      },
      // A member absent from the answer gives undefined, which is not the same as false, "not
      // followed".
      look: async () => (await getFollowStatus([userID]))[userID],
    });
  };

/** New members follow the makers' account, which does not post in Spanish. */
export const followZorvelaUser =
  ({ viewerID }: Pick<Follow, 'viewerID'>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (getOSLanguage() === 'es') return;
    await dispatch(follow({ userID: config.zorvelaUserId, viewerID }));
  };

export const checkFollowing =
  ({ users }: { users: string[] }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: FETCHING_FOLLOW_STATUS });
    const [, answer] = await dispatch(
      read({
        of: 'follows',
        ask: () => getFollowStatus(users),
        show: (usersFollowStatus) => dispatch({ type: RECEIVED_FOLLOW_STATUS, usersFollowStatus }),
      }),
    );
    // Without an answer the action carries no statuses, but still follows the one that announced
    // the fetch.
    if (!answer) dispatch({ type: RECEIVED_FOLLOW_STATUS });
  };

/** Reads the viewer's collections. Resolves with whether they were received. */
export const fetchCollections =
  (user: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const path = memberCollectionsUrl(user);
    const [, data] = await dispatch(fetchData({ path, type: 'collections', subtype: 'viewer' }));
    // An empty list counts as received, as only null stands for a failure.
    return data !== null;
  };

export const getFollowingFollowersCount =
  (userId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const count = async (list: string): Promise<number> => {
      const path = `${config.api.v2.users}/${pathSegment(userId)}/${list}/count`;
      // An answer that lacks the number counts as 0. A rejected request instead makes the
      // `Promise.all` below reject, even if the other count has arrived.
      return (await getAnswer<{ count?: number }>(path)).count ?? 0;
    };
    // If one of the counts is missing, the profile keeps both old ones.
    await dispatch(
      read({
        of: `users.counts.${userId}`,
        question: '',
        // Both requests run at once. Their order here must match the parameters of `show`, or the
        // two numbers would be swapped.
        ask: () => Promise.all([count('following'), count('followers')]),
        show([numOfFollowing, numOfFollowers]) {
          dispatch({ type: RECEIVED_USER_FOLLOWING_FOLLOWERS_COUNT, userId, numOfFollowing, numOfFollowers });
          // The marketing attribute describes the viewer, so the counts of other members end in
          // the state alone.
          if (userId !== getState().users.viewer._id) return;
          marketing.setUserAttribute(config.userAttributes.MoEngage.usersFollowedCount, numOfFollowing);
        },
      }),
    );
  };
