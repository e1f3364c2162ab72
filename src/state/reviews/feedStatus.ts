import { LOG_OUT } from '../auth/actionTypes';
import type { ReviewsAction } from './actions';
import * as types from './actionTypes';

/** Which feed the home screen shows. */
interface FeedStatus {
  /** "following" or "country". */
  category: string;
  /** No screen reads it yet. */
  showCountry: boolean;
}

const initialStatus: FeedStatus = { category: 'country', showCountry: true };

export function feedStatus(state = initialStatus, action: ReviewsAction): FeedStatus {
  switch (action.type) {
    case types.CHANGE_FEED_CATEGORY:
      return { ...state, category: action.category };
    case types.TOGGLE_FEED_SHOW_COUNTRY:
      return { ...state, showCountry: action.value };
    case LOG_OUT:
      return initialStatus;
    default:
      return state;
  }
}
