import { http } from '@/api/http';
import { installTokenHandler } from '@/api/session/tokenHandler';
import type { AppDispatch } from '@/state/types';

import { endRefusedSession } from './endRefusedSession';
import { renewSession } from './memberSession';

/** Gives every request the member's token, and has the session follow what becomes of it. Called once, at the start. */
export const keepSession = (dispatch: AppDispatch): void =>
  installTokenHandler(http, {
    onRenewed: (token) => void dispatch(renewSession(token)),
    onRefused: (reason) => dispatch(endRefusedSession(reason)),
  });
