import { isRecord } from '@/api/answers';
import { http } from '@/api/http';
import { config } from '@/app/config';
import { marketing } from '@/platform/marketing';
import { ERROR_FETCHING_IMPACT, FETCHING_IMPACT, RECEIVED_IMPACT } from '@/state/impact/actionTypes';
import type { ImpactSummary } from '@/state/records/impact';
import type { AppThunk } from '@/state/types';
import { quietly } from '@/tracking/quietly';

import { read } from '../read';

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
  if (!getState().users.viewer._id) return;
  const [, answer] = await dispatch(
    read({
      of: 'impact',
      question: '',
      ask: getUserImpact,
      show(impact) {
        dispatch({ type: RECEIVED_IMPACT, impact });
        quietly(() => marketing.setUserAttribute(config.userAttributes.MoEngage.unspentCredits, impact.impactCredits));
      },
    }),
  );
  if (!answer) dispatch({ type: ERROR_FETCHING_IMPACT });
};
