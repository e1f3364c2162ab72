import { http } from '@/api/http';
import { currentSession } from '@/api/session/session';
import { config } from '@/app/config';
import { delay } from '@/app/utils/delay';
import { device } from '@/platform/device';
import { hexGrid } from '@/platform/hexGrid';
import { countriesObj } from '@/state/countries';
import type { ViewerRecord } from '@/state/records/user';
import type { AppThunk, RootState } from '@/state/types';
import { UPDATED_USERS } from '@/state/users/actionTypes';
import { selectUser } from '@/state/users/selectors';

import { noteAcceptedChange } from '../acceptedChanges';
import { lastChoice } from '../lastWish';
import { locationLookup } from '../location/lookup';
import { updateProfile } from '../profileUpdates';
import { readMember } from './readMember';

/** The languages of the phone and of the app. A retry does not have them. */
export interface PhoneLanguages {
  languageCode?: string;
  appLanguage?: string;
}

/** Grid cells of some five square kilometres: fine enough for "near me", too coarse for an address. */
const gridResolution = 7;

/** The phone's own position, else that of its IP address. */
const knownPosition = ({ location: { position } }: RootState) => ({
  latitude: position.latitude || position.latitudeIP,
  longitude: position.longitude || position.longitudeIP,
});

async function profileChanges(viewer: ViewerRecord, languages: PhoneLanguages, state: RootState) {
  const changes: Record<string, string | number> = {};
  const { languageCode, appLanguage } = languages;
  if (languageCode && languageCode !== viewer.language) changes.language = languageCode;
  if (appLanguage && appLanguage !== viewer.appLanguage) changes.appLanguage = appLanguage;
  const { latitude, longitude } = knownPosition(state);
  if (latitude && longitude) {
    const cell = await hexGrid.cellOf(latitude, longitude, gridResolution);
    if (cell !== viewer.location?.hex) Object.assign(changes, { latitude, longitude });
  }
  return changes;
}

function reportApp(viewer: ViewerRecord): void {
  const running = { appOS: device.os, appVersion: config.app.version, appBuild: config.app.build };
  const isKnown = Object.entries(running).every(([key, value]) => viewer[key as keyof ViewerRecord] === value);
  if (!isKnown) http.put(`${config.api.users}update/appDetails`, running).catch(() => {});
}

function reportCountry({ country }: RootState['location']): void {
  const success = country.fetched && !country.error;
  const { countryCode, position, json } = country;
  const found = { countryCode, latitude: position.lat, longitude: position.lng, notes: JSON.stringify(json) };
  const report = { success, platform: device.os, ...(success && found) };
  http.post(`${config.api.locations}ip`, report).catch(() => {});
}

/** Guesses the home country of a member who has not set one. What they choose meanwhile wins. */
const fillInHomeCountry =
  (_id: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { countryCode } = getState().location.country;
    const before = selectUser(getState(), _id).homeCountryCode;
    if (before || !countryCode) return;
    const guess = lastChoice({
      about: 'profile homeCountryCode',
      wanted: countryCode,
      before: '',
      show(homeCountryCode) {
        const home = countriesObj[homeCountryCode]?.name ?? '';
        dispatch({ type: UPDATED_USERS, _id, value: { home, homeCountryCode } });
      },
      async send(homeCountryCode) {
        const { data } = await http.put(`${config.api.users}update/bio`, { homeCountryCode });
        return data?.success === true;
      },
      async look() {
        const member = await readMember(_id);
        return member ? (member.homeCountryCode ?? '') : undefined;
      },
    });
    const { finalValue, isFulfilled } = await dispatch(guess);
    if (isFulfilled) noteAcceptedChange(_id, { homeCountryCode: before }, { homeCountryCode: finalValue });
  };

/** How long, in ms, the reports below wait, so that the first posts load before them. */
const PAUSE = 2000;

/** Tells the server what has changed since the member last used the app. */
export const bringProfileUpToDate =
  (viewer: ViewerRecord, languages: PhoneLanguages): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const session = currentSession();
    await delay(PAUSE);
    if (session.isOver) return;
    reportApp(viewer);
    const changes = await profileChanges(viewer, languages, getState());
    if (session.isOver) return;
    if (Object.keys(changes).length) await dispatch(updateProfile({ viewer, ...changes }));

    await dispatch(locationLookup());
    // Somebody else may have logged in while the look-up ran.
    if (session.isOver) return;
    reportCountry(getState().location);
    await dispatch(fillInHomeCountry(viewer._id));
  };
