import { isRefusal } from '@/api/answers';
import { Refusal } from '@/api/doubt';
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

import { change, type Deed, settleDeed } from '../deed';
import { retryFetchViewer } from './viewer';
import { readMember } from './whatStands';

type Change = 'block' | 'unblock';

async function readBlocked(viewerID: string): Promise<string[]> {
  const viewer = await readMember(viewerID);
  if (!viewer) throw new Error('Nobody can say whom the member has blocked');
  return viewer.blockedUsers ?? [];
}

const deedOf = (viewerID: string, id: string): Pick<Deed<Change, true>, 'about' | 'look'> => ({
  about: `block ${id}`,
  look: async (what) => (await readBlocked(viewerID)).includes(id) === (what === 'block') || undefined,
});

/** Whether the viewer has blocked a member, as soon as nothing late can change that. Rejects while nobody can say. */
export const hasBlocked =
  (viewerID: string, id: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    await dispatch(settleDeed(deedOf(viewerID, id)));
    return (await readBlocked(viewerID)).includes(id);
  };

const changeBlock =
  (viewerID: string, what: Change, id: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const send = async (): Promise<true> => {
      const { data } = await http.patch(`${config.api.v2.users}/${pathSegment(viewerID)}/${what}`, { id });
      if (isRefusal(data)) throw new Refusal('The server leaves the block as it was');
      return true;
    };
    try {
      return (await dispatch(change({ ...deedOf(viewerID, id), what, send }))).result;
    } catch {
      return false;
    }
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
  async (dispatch) => {
    if (!viewerID || !userID) return false;
    const isDone = await dispatch(changeBlock(viewerID, 'block', userID));
    if (!isDone) tellFailure();
    else if (NavigationService.getRouteName() === from) restartApp();
    // Whoever has gone on meanwhile may be writing something.
    else NavigationService.leadFromHome(restartApp);
    return isDone;
  };

interface Unblock {
  viewer: Pick<ViewerRecord, '_id' | 'streamId'>;
  user: { id: string };
  /** Has the chat follow, also after a failure. Nobody may have told its name for the other member. */
  callback: (viewerStreamId: string | undefined, userStreamId: string | undefined) => void;
}

/** Answers whether the server has lifted the block. */
export const unblockBlockedUsers =
  ({ viewer, user, callback }: Unblock): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!viewer._id || !user.id) return false;
    const isDone = await dispatch(changeBlock(viewer._id, 'unblock', user.id));
    if (isDone) void dispatch(retryFetchViewer());
    else tellFailure();
    callback(viewer.streamId, (await readMember(user.id))?.streamId);
    return isDone;
  };
