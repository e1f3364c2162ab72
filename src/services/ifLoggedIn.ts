import { NavigationService } from '@/navigation/NavigationService';
import { isMemberToken } from '@/state/isMemberToken';
import type { AppAction, AppThunk } from '@/state/types';

/**
 * Dispatches an action if `isLoggedIn` is a member's token. For a visitor, opens the log-in instead, and forgets the
 * action. Use this only for presses: what the app starts by itself must not open the log-in.
 */
export const ifLoggedIn =
  (isLoggedIn: unknown, action: AppAction | AppThunk<unknown>): AppThunk =>
  (dispatch) => {
    if (isMemberToken(isLoggedIn)) dispatch(action);
    else NavigationService.navigate({ name: 'AuthContainer', key: 'AuthContainer' });
  };
