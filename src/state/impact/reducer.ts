/*
 * Tracks the viewer's credits and donation totals along with the state of their request. Answers
 * from the server replace all three amounts, while a gift to partners lowers the credits at once,
 * without waiting for a new answer. That is why the reducer also listens to an action of the
 * redemptions.
 */
import type { ImpactSummary } from '../records/impact';
import { GAVE_TO_PARTNERS } from '../redemptions/actionTypes';
import { toCents } from '../redemptions/cents';
import type { RedemptionsAction } from '../redemptions/reducer';
import * as types from './actionTypes';

export type ImpactAction =
  | { type: typeof types.FETCHING_IMPACT | typeof types.ERROR_FETCHING_IMPACT }
  | { type: typeof types.RECEIVED_IMPACT; impact?: ImpactSummary };

interface ImpactState extends ImpactSummary {
  isFetching: boolean;
  hasError: boolean;
  impactCreditsFetched: boolean;
}

const initialState: ImpactState = {
  impactCredits: 0,
  totalDonations: 0,
  totalPendingDonations: 0,
  isFetching: false,
  hasError: false,
  impactCreditsFetched: false,
};

/** What the viewer can give and has given. */
export function impactReducer(state = initialState, action: ImpactAction | RedemptionsAction): ImpactState {
  switch (action.type) {
    case types.FETCHING_IMPACT:
      return { ...state, isFetching: true, hasError: false };
    case types.RECEIVED_IMPACT: {
      // Without credits, this does not count as an answer, and the loading goes on.
      if (!action.impact) return state;
      const { impactCredits, totalDonations, totalPendingDonations } = action.impact;
      const fetched = { isFetching: false, hasError: false, impactCreditsFetched: true };
      return { impactCredits, totalDonations, totalPendingDonations, ...fetched };
    }
    case types.ERROR_FETCHING_IMPACT:
      // The last known amounts stay, but no longer count as fetched.
      return { ...state, isFetching: false, hasError: true, impactCreditsFetched: false };
    case GAVE_TO_PARTNERS: {
      // The values of `partners` are the amounts given: 10 credits with gifts of 2.5 and 3 leave
      // 4.5. The donation totals stay as they were until the next `RECEIVED_IMPACT`.
      const remaining = Object.values(action.partners).reduce((credits, given) => credits - given, state.impactCredits);
      // Fractions leave residues, as in 0.3 - 0.1 = 0.19999999999999998, hence the detour through
      // cents. Gifts beyond the credits give 0, not a negative balance.
      return { ...state, impactCredits: Math.max(0, toCents(remaining) / 100) };
    }
    default:
      return state;
  }
}
