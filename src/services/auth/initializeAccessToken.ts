/*
 * Restores the access token at start, giving it to the HTTP client before the store announces it.
 */
import { setDefaultAuthorization } from '@/api/http';
import { getItem } from '@/app/storage';
import { settings } from '@/platform/settings';
import { HANDLE_TOKEN } from '@/state/app/actionTypes';
import type { AppThunk } from '@/state/types';

/** A stored token counts only together with a stored user name. */
export const initializeAccessToken = (): AppThunk<Promise<void>> => async (dispatch) => {
  const stored = await getItem('token');
  const username = await getItem('username');
  const token = username ? stored : settings.loggedOutAccessToken;
  setDefaultAuthorization(token ?? '');
  // With a user name but no stored token, this is null, while the client got ''.
  dispatch({ type: HANDLE_TOKEN, token: token || null });
};
