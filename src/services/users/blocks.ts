import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { failureKey } from '@/i18n/failureKey';
import { i18n } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { dialogs } from '@/platform/dialogs';
import { restartApp } from '@/platform/restart';
import type { ViewerRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';

import { retryFetchViewer } from './viewer';
import { readMember } from './whatStands';

const changeBlock = async (viewerID: string, change: 'block' | 'unblock', id: string): Promise<boolean> => {
  try {
    const { data } = await http.patch(`${config.api.v2.users}/${pathSegment(viewerID)}/${change}`, { id });
    if (!isRefusal(data)) return true;
  } catch {
    // Only the answer may have been lost.
  }
  const blocked = (await readMember(viewerID))?.blockedUsers;
  return blocked !== undefined && blocked.includes(id) === (change === 'block');
};

const tellFailure = () => dialogs.alert(i18n.t(failureKey()));

interface Block {
  viewerID?: string;
  userID?: string;
  /** The route on which the viewer has said so. */
  from?: string | null;
}

/**
 * After a block everything is read anew, so that the blocked member is gone from every screen. Answers whether the
 * server has taken it.
 */
export const updateBlockedUsers =
  ({ viewerID, userID, from = NavigationService.getRouteName() }: Block): AppThunk<Promise<boolean>> =>
  async () => {
    if (!viewerID || !userID) return false;
    const isBlocked = await changeBlock(viewerID, 'block', userID);
    if (!isBlocked) tellFailure();
    else if (NavigationService.getRouteName() === from) restartApp();
    // Whoever has gone on meanwhile may be writing something.
    else NavigationService.leadFromHome(restartApp);
    return isBlocked;
  };

interface Unblock {
  viewer: Pick<ViewerRecord, '_id' | 'streamId'>;
  user: { id: string };
  /** Lifts the chat's own block between the two. Nobody may have told the chat's name for the other member. */
  callback: (viewerStreamId: string | undefined, userStreamId: string | undefined) => void;
}

/** Answers whether the server has lifted the block. */
export const unblockBlockedUsers =
  ({ viewer, user, callback }: Unblock): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!viewer._id || !user.id) return false;
    if (!(await changeBlock(viewer._id, 'unblock', user.id))) {
      tellFailure();
      return false;
    }
    void dispatch(retryFetchViewer());
    callback(viewer.streamId, (await readMember(user.id))?.streamId);
    return true;
  };
