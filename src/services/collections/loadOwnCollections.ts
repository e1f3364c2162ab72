import { makeRetryPlan } from '@/api/retryPlan';
import { currentSession, type Session } from '@/api/session/session';
import type { AppThunk } from '@/state/types';

import { fetchCollections } from '../users/follows';

const firstPause = 5000;
const planRetry = makeRetryPlan();

/** The sessions in which the collections are being fetched. */
const loading = new WeakSet<Session>();

/**
 * Loads the viewer's collections as soon as the member is known, and tries again until it succeeds: every bookmark icon
 * depends on them.
 */
export const loadOwnCollections =
  (viewerId: string, pause = firstPause): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const session = currentSession();
    const isRead = () => getState().collections.index.isRead;
    if (isRead() || loading.has(session)) return;
    loading.add(session);
    await dispatch(fetchCollections(viewerId));
    loading.delete(session);
    if (!isRead()) planRetry(pause, () => void dispatch(loadOwnCollections(viewerId, 2 * pause)), session.signal);
  };
