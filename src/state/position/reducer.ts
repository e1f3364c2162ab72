import type { Coordinates, MapPositionAction, PositionAction } from '../location/actions';
import * as types from '../location/actionTypes';

interface MapPositionState {
  isLoading: boolean;
  currentLatitude: number | null;
  currentLongitude: number | null;
  latitude: number | null;
  longitude: number | null;
  denied: boolean;
  error: string;
  code: number;
  /** A place that was chosen from the hosted search. */
  algoliaLatitude: number | null;
  algoliaLongitude: number | null;
  algoliaDisplayString: string;
  displayString: string;
  lastFetchedCenter: Coordinates;
}

const initialState: MapPositionState = {
  isLoading: false,
  currentLatitude: null,
  currentLongitude: null,
  latitude: null,
  longitude: null,
  denied: false,
  error: '',
  code: 0,
  algoliaLatitude: null,
  algoliaLongitude: null,
  algoliaDisplayString: '',
  displayString: 'your current location',
  lastFetchedCenter: { latitude: 0, longitude: 0 },
};

const noReading = { denied: true, latitude: null, longitude: null };

/** Where the phone is, and what a map shows. No screen reads this yet: all of them use `state.location.position`. */
export function positionReducer(state = initialState, action: PositionAction | MapPositionAction): MapPositionState {
  switch (action.type) {
    case types.ASKING_FOR_POSITION:
      return { ...state, isLoading: true, denied: false };
    case types.RECEIVED_POSITION: {
      const { latitude, longitude } = action;
      return { ...state, isLoading: false, latitude, longitude, denied: false, error: '', code: 0 };
    }
    case types.GET_POSITION_DENIED:
      return { ...state, ...noReading, code: action.code };
    case types.GET_POSITION_ERROR:
      return { ...state, ...noReading, error: action.error };
    case types.RECEIVED_CURRENT_POSITION:
    case types.RECEIVED_POSITION_IP:
      return { ...state, currentLatitude: action.latitude, currentLongitude: action.longitude };
    case types.SELECTED_ALGOLIA_LOCATION: {
      const { latitude, longitude, displayString } = action;
      return {
        ...state,
        algoliaLatitude: latitude,
        algoliaLongitude: longitude,
        algoliaDisplayString: displayString,
        displayString,
      };
    }
    case types.UPDATE_LAST_FETCHED_CENTER:
      return { ...state, lastFetchedCenter: { latitude: action.latitude, longitude: action.longitude } };
    default:
      return state;
  }
}
