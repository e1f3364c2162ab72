import { NavigationService } from '@/navigation/NavigationService';
import { isMemberToken } from '@/state/isMemberToken';
import type { AppThunk } from '@/state/types';

import { setFields } from './draft';

/** Keeps what a visitor wanted to post until they have logged in, or come back to the form without a log-in. */
export const keepVisitorsPost = (): AppThunk => (dispatch, getState) => {
  if (!isMemberToken(getState().token)) dispatch(setFields('general', { isVisitors: true }));
};

/** Leads somebody who has just logged in back to what they wanted to post as a visitor. */
export const openVisitorsPost = (): AppThunk => (_, getState) => {
  if (getState().reviews.generalPost.isVisitors) NavigationService.navigate({ name: 'GeneralPostStack' });
};
