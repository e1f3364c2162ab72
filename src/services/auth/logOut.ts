/*
 * Ends the member's session and, once that has finished, resets navigation to the feed.
 */
import { NavigationService } from '@/navigation/NavigationService';
import type { AppThunk } from '@/state/types';

import { leaveSession } from '../session/memberSession';

export const logOut = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(leaveSession());
  NavigationService.resetToFeed();
};
