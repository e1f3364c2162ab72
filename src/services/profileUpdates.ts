import { http } from '@/api/http';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { ViewerRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';
import { ERROR_UPDATING_VIEWER, UPDATED_VIEWER, UPDATING_VIEWER } from '@/state/users/actionTypes';

import { updateField } from './fetchData';

const profileFields = [
  'name',
  'email',
  'description',
  'home',
  'identity',
  'language',
  'currency',
  'appLanguage',
  'receivesEmails',
  'referralCode',
  'latitude',
  'longitude',
] as const;

const locationFields = [
  'name',
  'email',
  'description',
  'home',
  'homeCountryCode',
  'identity',
  'receivesEmails',
  'language',
  'latitude',
  'longitude',
] as const;

type ProfileField = (typeof profileFields)[number] | (typeof locationFields)[number];

type ProfileUpdate = { viewer: Pick<ViewerRecord, '_id'> } & { [Field in ProfileField]?: unknown };

const profileUpdate =
  (fields: readonly ProfileField[]) =>
  (update: ProfileUpdate): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const body = Object.fromEntries(
      fields.filter((field) => update[field] !== undefined).map((field) => [field, update[field]]),
    );
    dispatch({ type: UPDATING_VIEWER });
    try {
      const { data } = await http.put(`${config.api.users}update/bio?platform=${device.os}`, body);
      if (data?.success !== true) {
        dispatch({ type: ERROR_UPDATING_VIEWER });
        return;
      }
      dispatch(updateField({ type: 'users', _id: update.viewer._id, value: body }));
      dispatch({ type: UPDATED_VIEWER });
    } catch {
      dispatch({ type: ERROR_UPDATING_VIEWER });
    }
  };

/** Saves profile fields for the language screen, and the language and position after a log-in. */
export const updateProfile = profileUpdate(profileFields);

/** Saves profile fields for the location service, which also knows the home country. */
export const updateProfileForUserLocation = profileUpdate(locationFields);
