import { LOG_OUT } from '../auth/actionTypes';
import * as types from './actionTypes';

/** Whether the viewer follows each member or hashtag. The keys are the ids of members, and hashtags with "#". */
export type FollowStatus = Record<string, boolean>;

export type FollowsAction =
  | { type: typeof types.FETCHING_FOLLOW_STATUS | typeof LOG_OUT }
  | { type: typeof types.RECEIVED_FOLLOW_STATUS; usersFollowStatus?: FollowStatus }
  | { type: typeof types.SET_FOLLOW_STATUS; usersFollowStatus: FollowStatus };

interface FollowsState {
  fetching: boolean;
  followStatus: FollowStatus;
}

const initialState: FollowsState = { fetching: false, followStatus: {} };

/** The follows according to the latest answers. They override what older records say. */
export function followsReducer(state = initialState, action: FollowsAction): FollowsState {
  switch (action.type) {
    case types.SET_FOLLOW_STATUS:
      return { ...state, followStatus: { ...state.followStatus, ...action.usersFollowStatus } };
    case types.FETCHING_FOLLOW_STATUS:
      return { ...state, fetching: true };
    case types.RECEIVED_FOLLOW_STATUS:
      return { fetching: false, followStatus: { ...state.followStatus, ...action.usersFollowStatus } };
    case LOG_OUT:
      return initialState;
    default:
      return state;
  }
}
