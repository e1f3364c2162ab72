import { LOG_OUT } from '../auth/actionTypes';
import type { SellerAccount, ViewerRecord } from '../records/user';
import type { UsersAction } from './actions';
import * as types from './actionTypes';

/** The seller accounts by country code, together with a flag of the app's own. */
export interface ViewerStripe {
  isCheckingStripeStatus?: boolean;
  [countryCode: string]: SellerAccount | boolean | undefined;
}

/** Who is logged in, with their record as it was when it arrived. Later changes are in the table of all members. */
interface ViewerState extends Partial<Omit<ViewerRecord, '_id' | 'stripe'>> {
  /** Null while nobody is logged in. */
  _id: string | null;
  stripe?: ViewerStripe;
  isLoading: boolean;
  fetched: boolean;
  error: boolean;
}

const unknownViewer: ViewerState = { isLoading: false, fetched: false, _id: null, error: false };

export function viewer(state = unknownViewer, action: UsersAction): ViewerState {
  switch (action.type) {
    case types.FETCHING_VIEWER:
      return { ...state, isLoading: true, error: false };
    case types.RECEIVED_VIEWER:
      return { isLoading: false, fetched: true, ...action.data, error: false };
    case types.ERROR_FETCHING_VIEWER:
      // The viewer stays: if nobody were logged in for a moment, the forms would forget what was typed.
      return { ...state, isLoading: false, fetched: true, error: true };
    case types.UPDATING_VIEWER:
      return { ...state, isLoading: true };
    case types.UPDATED_VIEWER:
      return { ...state, isLoading: false, fetched: true, error: false };
    case types.ERROR_UPDATING_VIEWER:
      return { ...state, isLoading: false, fetched: true, error: true };
    case LOG_OUT:
      return { ...unknownViewer, fetched: true };

    case types.UPDATE_VIEWER_STRIPE_INFO:
      return { ...state, stripe: { ...state.stripe, ...action.value } };
    case types.TOGGLE_CHECKING_STRIPE_STATUS:
      return { ...state, stripe: { ...state.stripe, isCheckingStripeStatus: action.value } };
    case types.DELETE_STRIPE_ACCOUNT: {
      const { stripe, ...rest } = state;
      return stripe ? rest : state;
    }
    default:
      return state;
  }
}
