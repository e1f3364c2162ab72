import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { config } from '@/app/config';
import { marketing } from '@/platform/marketing';
import { ERROR_FETCHING_IMPACT, FETCHING_IMPACT, RECEIVED_IMPACT } from '@/state/impact/actionTypes';
import type { ImpactSummary } from '@/state/records/impact';
import type { AppThunk } from '@/state/types';
import { quietly } from '@/tracking/quietly';

/** The viewer's impact credits and donations. */
export async function getUserImpact(): Promise<ImpactSummary> {
  const { data } = await http.get<ImpactSummary>(config.api.v2.impact);
  return data;
}

/** Needed after whatever can change the credits: a review, a purchase, a gift. */
export const fetchImpact = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch({ type: FETCHING_IMPACT });
  if (!getState().users.viewer._id) return;
  try {
    const impact = await getUserImpact();
    if (!impact || isRefusal(impact)) throw new Error('The answer holds no totals');
    dispatch({ type: RECEIVED_IMPACT, impact });
    quietly(() => marketing.setUserAttribute(config.userAttributes.MoEngage.unspentCredits, impact.impactCredits));
  } catch {
    dispatch({ type: ERROR_FETCHING_IMPACT });
  }
};
