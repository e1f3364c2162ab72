import { isRefusal } from '@/api/answers';
import { patience, Refusal } from '@/api/doubt';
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

import { noteAcceptedChange } from '../acceptedChanges';
import { change } from '../deed';
import { type BlockChange, blockDeed } from './hasBlocked';
import { readMember } from './readMember';
import { retryFetchViewer } from './viewer';

const changeBlock =
  (viewerID: string, what: BlockChange, id: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const send = async (): Promise<true> => {
      const { data } = await http.patch(`${config.api.v2.users}/${pathSegment(viewerID)}/${what}`, { id });
      if (isRefusal(data)) throw new Refusal('The server leaves the block as it was');
      return true;
    };
    try {
      await dispatch(change({ ...blockDeed(viewerID, id), what, send }));
      const [blocked, unblocked] = [{ blockedUsers: [id] }, { blockedUsers: [] }];
      if (what === 'block') noteAcceptedChange(viewerID, unblocked, blocked);
      else noteAcceptedChange(viewerID, blocked, unblocked);
      return true;
    } catch {
      return false;
    }
  };

/** The change seems to have failed, but may still arrive. So the viewer is fetched again once it no longer can. */
const tellFailure = (): AppThunk => (dispatch) => {
  dialogs.alert(i18n.t(failureKey()));
  void dispatch(retryFetchViewer(patience.untilOver));
};

interface Block {
  viewerID?: string;
  userID?: string;
  /** The route on which the viewer has blocked the member. */
  from?: string | null;
}

/**
 * After a block the app restarts, so that the blocked member is gone from every screen. Resolves with whether the
 * server has accepted it.
 */
export const updateBlockedUsers =
  ({ viewerID, userID, from = NavigationService.getRouteName() }: Block): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!viewerID || !userID) return false;
    const isDone = await dispatch(changeBlock(viewerID, 'block', userID));
    if (!isDone) dispatch(tellFailure());
    else if (NavigationService.getRouteName() === from) restartApp();
    // The viewer has opened another screen meanwhile, and may be writing something there.
    else NavigationService.runAtTabHome(restartApp);
    return isDone;
  };

interface Unblock {
  viewer: Pick<ViewerRecord, '_id' | 'streamId'>;
  user: { id: string };
  /** Updates the chat, also after a failure. The other member's chat id may be unknown. */
  callback: (viewerStreamId: string | undefined, userStreamId: string | undefined) => void;
}

/** Resolves with whether the server has removed the block. */
export const unblockBlockedUsers =
  ({ viewer, user, callback }: Unblock): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!viewer._id || !user.id) return false;
    const isDone = await dispatch(changeBlock(viewer._id, 'unblock', user.id));
    if (isDone) void dispatch(retryFetchViewer());
    else dispatch(tellFailure());
    callback(viewer.streamId, (await readMember(user.id))?.streamId);
    return isDone;
  };
