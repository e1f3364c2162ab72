import { logException } from '@/api/errors';
import { getItem, STORAGE_KEYS } from '@/app/storage';
import { storedSession } from '@/app/storedSession';
import { services } from '@/services/services';
import { CHANGE_FEED_CATEGORY } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';
import { getIdentifiers, initializeSignals } from '@/tracking/signals';

import { fetchCountryPage } from './countryPages';
import { isSection, selectSection } from './sections';

const restoreSection = (): AppThunk<Promise<void>> => async (dispatch) => {
  const category = await getItem(STORAGE_KEYS.feedView);
  if (isSection(category)) dispatch({ type: CHANGE_FEED_CATEGORY, category });
};

const restoreSignalIds = (): AppThunk<Promise<void>> => async () => {
  if (!getIdentifiers().uniqueId) await initializeSignals();
};

export interface FeedStart {
  /** Only members can follow somebody. */
  isMember: boolean;
}

const askForFirstPage =
  (isPersonalised: boolean, isMember: boolean): AppThunk =>
  (dispatch, getState) => {
    const { fetchFeedTabReviews, fetchPersonalisedFeedItems } = services.reviews;
    const { country, feed, personalisedFeed } = getState().reviews;
    // After a log-in or log-out, the previous feed may have asked already.
    if ([country, feed, personalisedFeed].some(({ isLoading }) => isLoading)) return;
    if (isPersonalised) void dispatch(fetchPersonalisedFeedItems());
    else if (selectSection(getState()) === 'country') void dispatch(fetchCountryPage({ isFetchInitial: true }));
    else if (isMember) void dispatch(fetchFeedTabReviews({ feedType: 'following', isFetchInitial: true }));
  };

/** Restores what the first page depends on, and asks for that page. A step that fails does not stop the others. */
export const startFeed =
  (isPersonalised: boolean): AppThunk<Promise<FeedStart>> =>
  async (dispatch) => {
    const steps = [
      restoreSection,
      services.location.setCountryFromLocalStorageInStore,
      services.auth.initializeAccessToken,
      restoreSignalIds,
    ];
    for (const step of steps) {
      try {
        await dispatch(step());
      } catch (error) {
        logException(error);
      }
    }
    const isMember = Boolean(await storedSession());
    dispatch(askForFirstPage(isPersonalised, isMember));
    return { isMember };
  };
