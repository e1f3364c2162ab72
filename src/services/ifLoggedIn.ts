import { NavigationService } from '@/navigation/NavigationService';
import { isMemberToken } from '@/state/isMemberToken';
import type { AppAction, AppThunk } from '@/state/types';

/**
 * Runs an action for a member only; a visitor is led to the log-in and the action is forgotten. For presses only: what
 * the app starts by itself must not open the log-in.
 */
export const ifLoggedIn =
  (isLoggedIn: unknown, action: AppAction | AppThunk<unknown>): AppThunk =>
  (dispatch) => {
    if (isMemberToken(isLoggedIn)) dispatch(action);
    else NavigationService.navigate({ name: 'AuthContainer', key: 'AuthContainer' });
  };
