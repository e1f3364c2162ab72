/*
 * Combines the parts of the `users` state: the table of members, indexes by user name,
 * suggestions, and the progress of lookups and uploads. One action can change several parts:
 * RECEIVED_USER fills `all` and also puts the id into `userProfiles`, through which a profile is
 * then found by name. `usersReducer` stands in front and drops a viewer's record without an id
 * before any part sees it. Only when there is no state yet does such an action pass, since the
 * parts must first build their initial values.
 */
import { combineReducers } from '@reduxjs/toolkit';

import { LOG_OUT } from '../auth/actionTypes';
import { getEntry } from '../getEntry';
import type { MemberRecord } from '../records/user';
import * as steps from '../suggestions';
import type { UsersAction } from './actions';
import * as types from './actionTypes';
import { all } from './all';
import { viewer } from './viewer';

type IdsByUsername = Record<string, string>;

const noUsernames: IdsByUsername = {};

/** Ids by user name, including former names. */
function usernames(state = noUsernames, action: UsersAction): IdsByUsername {
  switch (action.type) {
    case types.RECEIVED_VIEWER:
      return { ...state, [action.data.username]: action.data._id };
    case types.UPDATED_USERNAME:
      // The former name is not removed: after a change from "mia" to "mia2" both lead to the same
      // id.
      return { ...state, [action.newUsername]: action._id };
    default:
      return state;
  }
}

/** Members that fit the name being typed in a listing. */
function comment(state = steps.noSuggestions<MemberRecord>(), action: UsersAction): typeof state {
  // The steps share the list's `time`: `lookupStarted` sets it, and `lookupAnswered` ignores an
  // answer with a smaller one. With 200 in the list, an answer from 100 changes nothing.
  switch (action.type) {
    case types.LOADING_USERS_COMMENT:
      return steps.lookupPlanned(state);
    case types.FETCHING_USERS_COMMENT:
      return steps.lookupStarted(state, action);
    case types.RECEIVED_USERS_COMMENT:
      return steps.lookupAnswered(state, action);
    case types.ERROR_FETCHING_USERS_COMMENT:
      return steps.lookupFailed(state);
    default:
      return state;
  }
}

interface ProfileLookup {
  _id?: string;
  isLoading: boolean;
  error: boolean;
  notFound: boolean;
}

type ProfileLookups = Record<string, ProfileLookup>;

const noLookups: ProfileLookups = {};
const idle = { isLoading: false, error: false, notFound: false };

/** The state of looking up members by user name. */
function userProfiles(state = noLookups, action: UsersAction): ProfileLookups {
  // Later spreads win: the defaults fill a new entry, the existing entry overrides them, and the
  // patch comes last. An `_id` found earlier therefore survives unless the patch sets it.
  const patched = (username: string, patch: Partial<ProfileLookup>): ProfileLookups => ({
    ...state,
    [username]: { ...idle, ...getEntry(state, username), ...patch },
  });
  switch (action.type) {
    case types.FETCHING_USER:
      // Spreading `idle` into the patch clears an old error or `notFound`, while the known `_id`
      // stays available during the new request.
      return patched(action.username, { ...idle, isLoading: true });
    case types.RECEIVED_USER:
      // Built without the old entry, so the outcome of earlier lookups leaves no trace.
      return { ...state, [action.data.username]: { _id: action.data._id, ...idle } };
    case types.ERROR_FETCHING_USER:
      return patched(action.username, { isLoading: false, error: true });
    case types.NO_USER_FOUND:
      return patched(action.username, { ...idle, notFound: true });
    default:
      return state;
  }
}

const noUpload = { isLoading: false, submitted: false, error: false };

function avatarStatus(state = noUpload, action: UsersAction): typeof noUpload {
  switch (action.type) {
    case types.UPLOADING_AVATAR:
      // A new upload also resets `submitted` and `error`, which the later steps rely on: they set
      // only their own outcome.
      return { isLoading: true, submitted: false, error: false };
    case types.UPLOADED_AVATAR:
      return { ...state, isLoading: false, submitted: true };
    case types.ERROR_UPLOADING_AVATAR:
      return { ...state, isLoading: false, error: true };
    case LOG_OUT:
      // A log-out ends the upload.
      return state.isLoading ? noUpload : state;
    default:
      return state;
  }
}

/** How far the viewer's saved records have been read. No screen uses it yet. */
interface SavedStatus {
  category: string;
  offset: Record<string, number>;
}

const firstSaved: SavedStatus = { category: 'dishes', offset: { dishes: 0, restaurants: 0, articles: 0 } };

const savedStatus = (state = firstSaved, action: UsersAction): SavedStatus =>
  action.type === types.CHANGE_SAVED_OFFSET
    ? { ...state, offset: { ...state.offset, [action.category]: action.offset } }
    : state;

const notInitialized = { initialized: false };

/**
 * Goes from false to true once and never back; a repeated action returns the same object.
 */
const initialized = (state = notInitialized, action: UsersAction): typeof notInitialized =>
  action.type === types.USERS_INITIALIZED && !state.initialized ? { initialized: true } : state;

const membersReducer = combineReducers({
  all,
  usernames,
  comment,
  viewer,
  userProfiles,
  avatarStatus,
  savedStatus,
  initialized,
});

/**
 * Derived from the combined reducer, so a part added there is included in the type by itself.
 */
type UsersState = ReturnType<typeof membersReducer>;

/** A record without an id must not become the viewer. */
const isEmptyViewer = (action: UsersAction): boolean => action.type === types.RECEIVED_VIEWER && !action.data?._id;

/** Everybody whom the app knows, and who of them is logged in. */
export const usersReducer = (state: UsersState | undefined, action: UsersAction): UsersState =>
  state && isEmptyViewer(action) ? state : membersReducer(state, action);
