import { shared } from '@/services/shared';
import { users } from '@/services/users';
import type { MemberRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

/** Follows the member, or ends that; `isFollowing` is how it was before the press. */
export const followUser =
  ({ _id: userID, username }: Pick<MemberRecord, '_id' | 'username'>, isFollowing: boolean): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    dispatch(shared.ifLoggedIn(state.token, users.follow({ userID, viewerID: selectViewerId(state), isFollowing })));
    void sendEvent({
      event: isFollowing ? EVENT_NAMES.user.unfollowUser : EVENT_NAMES.user.followUser,
      data: { screen_name: screens.activity, user_id: userID, username },
    });
    if (!isFollowing) trackMoE(MARKETING_EVENT_NAMES.moEngage.follow.user, { id: userID, username });
  };
