import type { AppThunk } from '@/state/types';

import { type Deed, findOutcome } from '../deed';
import { readMember } from './readMember';

export type BlockChange = 'block' | 'unblock';

async function readBlocked(viewerID: string): Promise<string[]> {
  const viewer = await readMember(viewerID);
  if (!viewer) throw new Error('Nobody can say whom the member has blocked');
  return viewer.blockedUsers ?? [];
}

/** The deed that blocks or unblocks a member, without the request itself. */
export const blockDeed = (viewerID: string, id: string): Pick<Deed<BlockChange, true>, 'about' | 'look'> => ({
  about: `block ${id}`,
  async look(what) {
    const isBlocked = (await readBlocked(viewerID)).includes(id);
    const isDone = isBlocked === (what === 'block');
    return isDone || undefined;
  },
});

/** Whether the viewer has blocked a member. Waits while an earlier change can still arrive. Rejects if nobody knows. */
export const hasBlocked =
  (viewerID: string, id: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    await dispatch(findOutcome(blockDeed(viewerID, id)));
    return (await readBlocked(viewerID)).includes(id);
  };
