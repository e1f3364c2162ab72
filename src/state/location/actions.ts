/*
 * Describes the actions that tell the state where the user is, from the phone's position, the IP
 * address or a chosen country. Coordinates lie directly on an action, not under a `data` key.
 */
import type { IpLocation } from '../records/location';
import type * as types from './actionTypes';

export type Coordinates = { latitude: number; longitude: number };

/** The steps of reading the phone's position. */
export type PositionAction =
  | { type: typeof types.ASKING_FOR_POSITION }
  | ({ type: typeof types.RECEIVED_POSITION } & Coordinates)
  | { type: typeof types.GET_POSITION_DENIED; code: number }
  | { type: typeof types.GET_POSITION_ERROR; error: string };

/** What a map shows. Nothing sends these yet. */
export type MapPositionAction =
  | ({
      type:
        | typeof types.RECEIVED_CURRENT_POSITION
        | typeof types.RECEIVED_POSITION_IP
        | typeof types.UPDATE_LAST_FETCHED_CENTER;
    } & Coordinates)
  | ({ type: typeof types.SELECTED_ALGOLIA_LOCATION; displayString: string } & Coordinates);

/** Countries by their codes; the empty text means anywhere. */
export interface ChosenCountries {
  postReview: string;
  countryFeed: string;
}

type CountryAction =
  | { type: typeof types.FETCHING_IP_COUNTRY | typeof types.ERROR_FETCHING_IP_COUNTRY }
  | { type: typeof types.RECEIVED_IP_COUNTRY; data: IpLocation }
  | {
      /**
       * `data` is undefined when nothing was stored, and may hold just some of the choices.
       */
      type: typeof types.RECEIVED_LOCAL_STORAGE_COUNTRY;
      data?: Partial<ChosenCountries & { countryCode: string }>;
    }
  | { type: typeof types.CHANGE_COUNTRY_CODE; countryCode: string; key: keyof ChosenCountries };

/**
 * `MapPositionAction` is not part of this union, so code typed with `LocationAction` does not
 * accept those actions.
 */
export type LocationAction = CountryAction | PositionAction;
