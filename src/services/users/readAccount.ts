import type { ViewerRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';

import { readMember } from './readMember';
import { retryFetchViewer } from './viewer';

const PAUSE_MS = 5000;

/**
 * Reads the member's account after a change of it has failed: perhaps only the answer was lost. The caller then shows
 * what the server has. If that is unknown, the viewer is fetched again until the server answers.
 */
export const readAccount =
  (_id: string): AppThunk<Promise<ViewerRecord | undefined>> =>
  async (dispatch) => {
    const member = await readMember(_id);
    if (member === undefined) void dispatch(retryFetchViewer(PAUSE_MS));
    return member ?? undefined;
  };
