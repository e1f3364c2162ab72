import { isRecord } from '@/api/answers';
import { http } from '@/api/http';
import { config } from '@/app/config';
import { marketing } from '@/platform/marketing';
import { ERROR_FETCHING_IMPACT, FETCHING_IMPACT, RECEIVED_IMPACT } from '@/state/impact/actionTypes';
import type { ImpactSummary } from '@/state/records/impact';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { quietly } from '@/tracking/quietly';

import { waitForTry } from '../deed';
import { read } from '../read';

/** The `about` of the deed that makes a gift. */
export const GIFT = 'gift';

/** The id under which a member's credits are read, and changes of them noted. */
export const creditsKey = (userID = ''): string => `credits of ${userID}`;

const nothing: ImpactSummary = { impactCredits: 0, totalDonations: 0, totalPendingDonations: 0 };

/** The viewer's impact credits and donations. A missing amount counts as 0, unless all are missing. */
export async function getUserImpact(): Promise<ImpactSummary> {
  const { data } = await http.get<Partial<ImpactSummary>>(config.api.v2.impact);
  const hasAmounts = isRecord(data) && Object.keys(nothing).some((amount) => amount in data);
  if (!hasAmounts) throw new Error('The answer holds no totals');
  return { ...nothing, ...data };
}

/** Reads the viewer's credits and donations. Call this after a review, a purchase or a gift, which can change them. */
export const fetchImpact = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch({ type: FETCHING_IMPACT });
  const viewerId = selectViewerId(getState());
  // Visitors have no credits. No screen shows them that `isFetching` stays true.
  if (!viewerId) return;
  const [, answer] = await dispatch(
    read({
      of: 'impact',
      id: creditsKey(viewerId),
      question: '',
      async ask() {
        // While a gift can still arrive, nobody knows how many credits are left.
        await dispatch(waitForTry(GIFT));
        return getUserImpact();
      },
      show(impact) {
        dispatch({ type: RECEIVED_IMPACT, impact });
        quietly(() => marketing.setUserAttribute(config.userAttributes.MoEngage.unspentCredits, impact.impactCredits));
      },
    }),
  );
  if (!answer) dispatch({ type: ERROR_FETCHING_IMPACT });
};
