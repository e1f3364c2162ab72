import { outsideHttp } from '@/api/http';
import { config } from '@/app/config';
import { settings } from '@/platform/settings';
import { ERROR_FETCHING_IP_COUNTRY, FETCHING_IP_COUNTRY, RECEIVED_IP_COUNTRY } from '@/state/location/actionTypes';
import type { IpLocation } from '@/state/records/location';
import type { AppThunk } from '@/state/types';
import { processSignal, SignalType } from '@/tracking/signals';

interface IpAnswer {
  country: string;
  /** Latitude and longitude, joined by a comma. */
  loc: string;
  city: string;
  region: string;
}

let lookup: Promise<void> = Promise.resolve();

function toIpLocation(json: IpAnswer): IpLocation {
  const [lat = NaN, lng = NaN] = json.loc.split(',').map(parseFloat);
  return { json, city: json.city, region: json.region, countryCode: json.country, position: { lat, lng } };
}

/** Asks an outside service in which country the phone is online. */
export const setLocationFromIPInStore = (): AppThunk<Promise<void>> => (dispatch) => {
  const lookUp = async () => {
    dispatch({ type: FETCHING_IP_COUNTRY });
    try {
      const params = { token: config.keys.IP_INFO_TOKEN };
      const { data } = await outsideHttp.get<Partial<IpAnswer>>(settings.ipInfoUrl, { params });
      if (!data?.loc) throw new Error('The answer names no place');
      dispatch({ type: RECEIVED_IP_COUNTRY, data: toIpLocation(data as IpAnswer) });
      processSignal(SignalType.ipInfo, data);
    } catch {
      dispatch({ type: ERROR_FETCHING_IP_COUNTRY });
    }
  };
  lookup = lookUp();
  return lookup;
};

/** Waits until the running look-up has ended, successfully or not. If the last one has failed, it starts another. */
export const locationLookup = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  const { error, isLoading } = getState().location.country;
  return error && !isLoading ? dispatch(setLocationFromIPInStore()) : lookup;
};
