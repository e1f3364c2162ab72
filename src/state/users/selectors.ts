import type { ImageRecord } from '../records/image';
import type { Identity, StoreRecord } from '../records/user';
import { getEntry } from '../getEntry';
import type { RootState } from '../types';
import type { UserEntry, UserTable } from './all';

const nobody: UserEntry = {};

/** The logged-in member; an empty record when there is none. */
export const selectViewer = ({ users }: RootState): UserEntry => getEntry(users.all, users.viewer._id ?? '') ?? nobody;

export const selectViewerId = (state: RootState): string | undefined => selectViewer(state)._id;
/** Whether a member is the one who is logged in; false if the id is unknown. */
export const selectIsViewer = (state: RootState, userId?: string): boolean =>
  Boolean(userId) && selectViewerId(state) === userId;
export const selectViewerIdentity = (state: RootState): Identity | '' | undefined => selectViewer(state).identity;
export const selectViewerUsername = (state: RootState): string | undefined => selectViewer(state).username;

/** Whether it is known by now who is logged in, if anybody. */
export const selectIsViewerFetched = ({ users }: RootState): boolean => users.viewer.fetched;

export const selectUsers = ({ users }: RootState): UserTable => users.all;

export const selectUser = ({ users }: RootState, userId: string): UserEntry => getEntry(users.all, userId) ?? nobody;

/** Finds only members whose profile was looked up by user name before. */
export const selectUserByUsername = (state: RootState, username: string): UserEntry =>
  selectUser(state, getEntry(state.users.userProfiles, username)?._id ?? '');

const fieldOfUser =
  <Field extends keyof UserEntry>(field: Field) =>
  (state: RootState, userId: string): UserEntry[Field] =>
    selectUser(state, userId)[field];

export const selectUsername = fieldOfUser('username');
export const selectUserImage = fieldOfUser('avatar');
export const selectUserDiet = fieldOfUser('identity');
export const selectUserRealName = fieldOfUser('name');

const selectStore = fieldOfUser('store');
const noImages: ImageRecord[] = [];

const fieldOfStore =
  <Field extends keyof StoreRecord>(field: Field, missing: NonNullable<StoreRecord[Field]>) =>
  (state: RootState, userId: string): NonNullable<StoreRecord[Field]> =>
    selectStore(state, userId)?.[field] || missing;

export const selectStoreName = fieldOfStore('name', '');
export const selectStoreHeadline = fieldOfStore('headline', '');
export const selectStoreBackdrop = fieldOfStore('backdrop', '');
export const selectStoreImages = fieldOfStore('images', noImages);

export const selectSustainabilityStory = (state: RootState, userId: string): string | undefined =>
  selectStore(state, userId)?.story;
