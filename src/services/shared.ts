import { actionTypes } from './actionTypes';
import { fetchData, updateField } from './fetchData';
import { ifLoggedIn } from './ifLoggedIn';
import { updateProfile, updateProfileForUserLocation } from './profileUpdates';

/** What the domain services have in common, as the services index offers it. */
export const shared = {
  /** The action types of everything that `fetchData` can read. */
  list: actionTypes,
  fetchData,
  updateField,
  ifLoggedIn,
  updateProfile,
  updateProfileForUserLocation,
};
