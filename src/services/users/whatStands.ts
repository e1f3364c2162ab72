import type { ViewerRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';

import { readMember } from './readMember';
import { retryFetchViewer } from './viewer';

const PAUSE_MS = 5000;

/**
 * Was it done after all? A change that failed may have lost only its answer, so whoever changes something of the
 * member's account asks here after each failure, and shows what stands there now. While nobody can say, the member is
 * read again until the server answers.
 */
export const whatStands =
  (_id: string): AppThunk<Promise<ViewerRecord | undefined>> =>
  async (dispatch) => {
    const member = await readMember(_id);
    if (member === undefined) void dispatch(retryFetchViewer(PAUSE_MS));
    return member ?? undefined;
  };
