import { logException } from '@/api/errors';
import { getItem, STORAGE_KEYS } from '@/app/storage';
import { storedLogIn } from '@/app/storedLogIn';
import { readHiddenReviews } from '@/features/reviews/public/readHiddenReviews';
import { services } from '@/services/services';
import { setBlockedReviews } from '@/state/blockContent/blockContentSlice';
import { CHANGE_FEED_CATEGORY } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { isSection } from './sections';

const restoreSection = (): AppThunk<Promise<void>> => async (dispatch) => {
  const category = await getItem(STORAGE_KEYS.feedView);
  if (isSection(category)) dispatch({ type: CHANGE_FEED_CATEGORY, category });
};

const restoreHiddenReviews = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setBlockedReviews(await readHiddenReviews()));
};

/**
 * Brings back what the first page depends on, and answers whether a member asks for it. A step that fails
 * stops none of the others.
 */
export const startFeed = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const steps = [
    restoreSection,
    restoreHiddenReviews,
    services.location.setCountryFromLocalStorageInStore,
    services.auth.initializeAccessToken,
  ];
  for (const step of steps) {
    try {
      await dispatch(step());
    } catch (error) {
      logException(error);
    }
  }
  return Boolean(await storedLogIn());
};
