import { http } from '@/api/http';
import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { readStored, setItem } from '@/app/storage';
import { CHANGE_COUNTRY_CODE, RECEIVED_LOCAL_STORAGE_COUNTRY } from '@/state/location/actionTypes';
import type { AppThunk } from '@/state/types';

import { setLocationFromIPInStore } from './lookup';

/** Stored under "country"; the empty text means anywhere. */
interface CountryChoices {
  postReview: string;
  countryFeed: string;
  countryCode: string;
}

type ChosenCountry = { countryCode: string; key: 'countryFeed' | 'postReview' };

const storedCountries = () => readStored<Partial<CountryChoices>>('country');

export const setCountryFromLocalStorageInStore = (): AppThunk => (dispatch) =>
  void dispatch({ type: RECEIVED_LOCAL_STORAGE_COUNTRY, data: storedCountries() });

const storeCountries = (choices: CountryChoices): Promise<void> => setItem('country', choices);

export const setCountryInLocalStorage = (code: string): Promise<void> =>
  storeCountries({ postReview: code, countryFeed: code, countryCode: code });

/** Whether a country has more than one post: otherwise the feed would look empty. */
async function countryHasPosts(countryCode: string): Promise<boolean> {
  try {
    const query = toQuery({ images: true, countryCode, limit: 2 });
    const { data } = await http.get(`${config.api.reviews}query/${query}`, {
      headers: { skip: 'true' },
      outlivesSession: true,
    });
    return Array.isArray(data) && data.length > 1;
  } catch {
    return false;
  }
}

/** Sets the countries that nobody has chosen: the one where the phone is, or anywhere if that has hardly any posts. */
export const setFallbackCountry = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { countryFeed, postReview, countryCode } = getState().location.country;
  if (countryFeed && postReview) return;
  const code = (await countryHasPosts(countryCode)) ? countryCode : '';
  dispatch({ type: RECEIVED_LOCAL_STORAGE_COUNTRY, data: { postReview: code, countryFeed: code } });
  // Somebody may have chosen another country meanwhile.
  const { country } = getState().location;
  void storeCountries({ postReview: country.postReview, countryFeed: country.countryFeed, countryCode: code });
};

/** Finds out the countries at the start: the stored choices, where the phone is, and defaults for what is missing. */
export const loadLocation = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setCountryFromLocalStorageInStore());
  await dispatch(setLocationFromIPInStore());
  await dispatch(setFallbackCountry());
};

export const changeCountryCode =
  ({ countryCode, key }: ChosenCountry): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: CHANGE_COUNTRY_CODE, countryCode, key });
    const stored = storedCountries();
    // If nothing is stored, the countries are found out anew at the next start.
    if (stored) await setItem('country', { ...stored, [key]: countryCode });
  };
