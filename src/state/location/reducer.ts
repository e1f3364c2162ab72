import { combineReducers } from '@reduxjs/toolkit';

import type { IpLocation } from '../records/location';
import type { ChosenCountries, LocationAction } from './actions';
import * as types from './actionTypes';

/** Where the phone is according to its IP address, and which countries the viewer has chosen. */
interface CountryState extends Omit<IpLocation, 'json'>, ChosenCountries {
  isLoading: boolean;
  error: boolean;
  /** Whether a lookup has ended, successfully or not. */
  fetched: boolean;
  json: object | null;
  /** The countries that the person has chosen since the start. No lookup may change them. */
  chosen: Partial<ChosenCountries>;
}

const unknownCountry: CountryState = {
  isLoading: false,
  error: false,
  fetched: false,
  json: null,
  city: '',
  region: '',
  position: { lat: 0, lng: 0 },
  countryCode: '',
  postReview: '',
  countryFeed: '',
  chosen: {},
};

function country(state = unknownCountry, action: LocationAction): CountryState {
  switch (action.type) {
    case types.FETCHING_IP_COUNTRY:
      return { ...state, isLoading: true };
    case types.RECEIVED_IP_COUNTRY: {
      const { json, city, region, countryCode, position: at } = action.data;
      const ended = { isLoading: false, error: false, fetched: true };
      return { ...state, ...ended, json, city, region, countryCode, position: at };
    }
    case types.ERROR_FETCHING_IP_COUNTRY:
      return { ...state, isLoading: false, error: true, fetched: true };
    case types.RECEIVED_LOCAL_STORAGE_COUNTRY:
      return action.data ? { ...state, ...action.data, ...state.chosen } : state;
    case types.CHANGE_COUNTRY_CODE: {
      const choice = { [action.key]: action.countryCode };
      return { ...state, ...choice, chosen: { ...state.chosen, ...choice } };
    }
    default:
      return state;
  }
}

/** The position that the phone has measured, and the one of its IP address. */
interface PositionState {
  isLoading: boolean;
  /** The last reading was refused or made no sense. */
  denied: boolean;
  error: string;
  code: number;
  latitude: number | null;
  longitude: number | null;
  latitudeIP: number | null;
  longitudeIP: number | null;
  fetched: boolean;
}

const unknownPosition: PositionState = {
  isLoading: false,
  denied: false,
  error: '',
  code: 0,
  latitude: null,
  longitude: null,
  latitudeIP: null,
  longitudeIP: null,
  fetched: false,
};

const ended = { isLoading: false, fetched: true };
const noReading = { ...ended, denied: true, latitude: null, longitude: null };

function position(state = unknownPosition, action: LocationAction): PositionState {
  switch (action.type) {
    case types.RECEIVED_IP_COUNTRY: {
      const { lat, lng } = action.data.position;
      return { ...state, ...ended, latitudeIP: lat, longitudeIP: lng };
    }
    case types.ERROR_FETCHING_IP_COUNTRY:
      return { ...state, ...ended };
    case types.ASKING_FOR_POSITION:
      return { ...state, isLoading: true, denied: false };
    case types.RECEIVED_POSITION: {
      const { latitude, longitude } = action;
      return { ...state, ...ended, latitude, longitude, denied: false, error: '', code: 0 };
    }
    case types.GET_POSITION_DENIED:
      return { ...state, ...noReading, code: action.code };
    case types.GET_POSITION_ERROR:
      return { ...state, ...noReading, error: action.error };
    default:
      return state;
  }
}

export const locationReducer = combineReducers({ country, position });
