import {
  changeCountryCode,
  loadLocation,
  setCountryFromLocalStorageInStore,
  setCountryInLocalStorage,
  setFallbackCountry,
} from './location/countries';
import { setLocationFromIPInStore } from './location/lookup';
import { getCurrentPosition, getPosition, updateUserLocation } from './location/position';

/** Countries and positions, as the services index offers them. */
export const location = {
  loadLocation,
  setCountryFromLocalStorageInStore,
  setLocationFromIPInStore,
  setFallbackCountry,
  setCountryInLocalStorage,
  changeCountryCode,
  getCurrentPosition,
  getPosition,
  updateUserLocation,
};
