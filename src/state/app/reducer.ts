import { INCREMENT_RELOGIN_COUNT } from './actionTypes';

export type AppStateAction = { type: typeof INCREMENT_RELOGIN_COUNT };

interface AppState {
  /** `reloginCount` grows when the member, their language or their country changes: flags are then read again. */
  featureFlag: { reloginCount: number };
}

const initialState: AppState = { featureFlag: { reloginCount: 0 } };

export function appReducer(state = initialState, action: AppStateAction): AppState {
  switch (action.type) {
    case INCREMENT_RELOGIN_COUNT:
      return { featureFlag: { reloginCount: state.featureFlag.reloginCount + 1 } };
    default:
      return state;
  }
}
