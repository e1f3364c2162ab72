import { HANDLE_TOKEN } from '@/state/app/actionTypes';

import { LOG_OUT } from '../auth/actionTypes';

export type TokenAction = { type: typeof HANDLE_TOKEN; token: string | null } | { type: typeof LOG_OUT };

/** The access token in use; a visitor has one too. */
export function tokenReducer(state: string | null = null, action: TokenAction): string | null {
  switch (action.type) {
    case HANDLE_TOKEN:
      return action.token;
    case LOG_OUT:
      return null;
    default:
      return state;
  }
}
