import { setItem, STORAGE_KEYS } from '@/app/storage';
import { i18n } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import { blockReview } from '@/state/blockContent/blockContentSlice';
import type { AppThunk } from '@/state/types';

import { readHiddenReviews } from './hiddenReviews';

const hide =
  (reviewId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(blockReview(reviewId));
    await setItem(STORAGE_KEYS.blockedReviews, [...readHiddenReviews(), reviewId]);
  };

/** Asks first, then takes a review or post out of every list on this phone for good. */
export const hideContent =
  (reviewId: string): AppThunk =>
  (dispatch) => {
    const { t } = i18n;
    dialogs.alert(t('blockContent.alertTitle'), t('blockContent.alertMessage'), [
      { text: t('app.cancel'), style: 'cancel' },
      { text: t('app.yes'), onPress: () => void dispatch(hide(reviewId)) },
    ]);
  };
