import { logException } from '@/api/errors';
import { initializeRequestHeaders } from '@/api/http';
import { storedSession } from '@/app/storedSession';
import { restoreHiddenReviews } from '@/features/reviews/public/hiddenReviews';
import { getLanguageFromLocalStorageOrDevice, switchLanguage } from '@/services/language';
import { services } from '@/services/services';
import { USE_DEFAULT_CURRENCY } from '@/state/app/actionTypes';
import type { AppDispatch } from '@/state/types';
import { UPDATED_VIEWER } from '@/state/users/actionTypes';
import { sendEvent } from '@/tracking/analytics';
import { sendBulkImpressions } from '@/tracking/impressions';
import { initializeSignals } from '@/tracking/signals';
import { categories, events, screens } from '@/tracking/vocabulary';

import { restoreUnreadCount } from './unreadCount';

/** Runs one step of the start. A failure is reported, and the next step runs all the same. */
async function step<Result>(action: () => Result | Promise<Result>): Promise<Result | undefined> {
  try {
    return await action();
  } catch (error) {
    logException(error);
    return undefined;
  }
}

function startAnonymousSession(dispatch: AppDispatch) {
  dispatch({ type: UPDATED_VIEWER });
  dispatch({ type: USE_DEFAULT_CURRENCY });
}

/** Runs the steps of the start in this order. Waits only for what a later step needs. */
export async function startUp(dispatch: AppDispatch): Promise<void> {
  await step(initializeRequestHeaders);
  await step(() => dispatch(restoreHiddenReviews()));
  const isTokenSet = await step(async () => {
    await dispatch(services.auth.initializeAccessToken());
    return true;
  });
  await step(initializeSignals);
  const language = (await step(getLanguageFromLocalStorageOrDevice)) ?? 'en';
  await step(() => dispatch(switchLanguage(language)));

  // Without their token a member could open nothing, so the app starts as for a visitor.
  const member = isTokenSet && (await step(storedSession));
  if (member) {
    const viewer = { ...member, languageCode: language, appLanguage: language };
    void step(() => dispatch(services.users.initializeUser(viewer)));
  }
  void step(() => dispatch(services.location.loadLocation()));
  await step(() => restoreUnreadCount(dispatch));
  void step(() => dispatch(services.categories.fetchCategories()));
  if (!member) await step(() => startAnonymousSession(dispatch));

  void step(() => sendEvent({ event: `${screens.app}_${categories.app}_${events.app.initialise_app}` }));
  void step(sendBulkImpressions);
}
