/*
 * Makes the thunk behind the follow button of a card. It sends the request by way of
 * `shared.ifLoggedIn` and then tracks the press.
 */
import { trackFollow } from '@/features/people/public/trackFollow';
import { shared } from '@/services/shared';
import { users } from '@/services/users';
import type { MemberRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { screens } from '@/tracking/vocabulary';

/** Follows or unfollows the member; `isFollowing` is the state before the press. */
export const followUser =
  ({ _id: userID, username }: Pick<MemberRecord, '_id' | 'username'>, isFollowing: boolean): AppThunk =>
  (dispatch, getState) => {
    // Read on dispatch, so that the token and the viewer's id come from the same state.
    const state = getState();
    dispatch(shared.ifLoggedIn(state.token, users.follow({ userID, viewerID: selectViewerId(state), isFollowing })));
    // Gets the same `isFollowing` as the request, so that both describe the same change.
    trackFollow(screens.activity, { _id: userID, username }, isFollowing);
  };
