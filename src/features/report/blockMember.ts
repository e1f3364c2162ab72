import { ROUTE_NAMES } from '@/navigation/routes';
import { users } from '@/services/users';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/** Afterwards the app starts again, without anything of that member. */
export const blockMember =
  (userID: string | undefined): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    void sendEvent({
      event: EVENT_NAMES.user.blockUser,
      data: { user_id: userID, screen_name: ROUTE_NAMES.REPORT },
    });
    await dispatch(users.updateBlockedUsers({ viewerID: selectViewerId(getState()), userID }));
  };
