/*
 * Fetches the viewer's credits and, if some are left, shows a message for five seconds that leads
 * to the screen for giving. Visitors, failed reads and empty balances end it silently.
 */
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { GivingProgress } from '@/components/GivingProgress';
import { NavigationService } from '@/navigation/NavigationService';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { events } from '@/tracking/vocabulary';

import { resetGiveToPartners } from '../giveToPartners';
import { fetchImpact } from './fetchImpact';

/** Reminds a member of the credits that they have not given yet. */
export const showImpactProgress = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!getState().users.viewer._id) return;
  await dispatch(fetchImpact());
  // `fetchImpact` returns no amount and reports a failure only as `hasError`, so the state must be
  // read after it.
  const { impactCredits, hasError } = getState().impact;
  if (hasError || impactCredits <= 0) return;

  const choosePartners = () => {
    // Clears the last gift's outcome before the screen opens, which would otherwise still find it.
    dispatch(resetGiveToPartners());
    NavigationService.navigate({ name: 'GiveToPartners' });
    void sendEvent({
      event: events.action.specific.challenge.viewChallenge,
      data: { reviewsCount: impactCredits },
    });
  };
  showFlashMessage({
    duration: 5000,
    onPress: choosePartners,
    renderCustomContent: () => <GivingProgress impactCredits={impactCredits} />,
  });
};
