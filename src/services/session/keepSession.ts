import { http } from '@/api/http';
import { installTokenHandler } from '@/api/session/tokenHandler';
import type { AppDispatch } from '@/state/types';

import { endRefusedSession } from './endRefusedSession';
import { renewSession } from './memberSession';

/**
 * Adds the member's token to every request. Stores a renewed token, and logs the member out if theirs is refused for
 * good. Called once, at the start.
 */
export const keepSession = (dispatch: AppDispatch): void =>
  installTokenHandler(http, {
    onRenewed: (token) => void dispatch(renewSession(token)),
    onRefused: (reason) => dispatch(endRefusedSession(reason)),
  });
