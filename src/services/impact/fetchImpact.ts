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

/** What a gift is called while nobody knows whether it is made. */
export const GIFT = 'gift';

/** What their changes are noted under. */
export const creditsOf = (userID = ''): string => `credits of ${userID}`;

const nothing: ImpactSummary = { impactCredits: 0, totalDonations: 0, totalPendingDonations: 0 };

/** The viewer's impact credits and donations. An amount that is missing beside others is none. */
export async function getUserImpact(): Promise<ImpactSummary> {
  const { data } = await http.get<Partial<ImpactSummary>>(config.api.v2.impact);
  const isTold = isRecord(data) && Object.keys(nothing).some((amount) => amount in data);
  if (!isTold) throw new Error('The answer holds no totals');
  return { ...nothing, ...data };
}

/** Needed after whatever can change the credits: a review, a purchase, a gift. */
export const fetchImpact = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch({ type: FETCHING_IMPACT });
  const viewerId = selectViewerId(getState());
  if (!viewerId) return;
  const [, answer] = await dispatch(
    read({
      of: 'impact',
      id: creditsOf(viewerId),
      question: '',
      async ask() {
        // While a gift can still arrive, nobody can say what is left. Its giver hears of it where they give again.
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
