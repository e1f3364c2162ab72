import type { Middleware } from '@reduxjs/toolkit';

import { removeItem, setItem, storage } from '@/app/storage';

import type { ViewerRecord } from './records/user';
import type { RootState } from './types';
import { RECEIVED_VIEWER } from './users/actionTypes';

/** Somebody has logged in; their record comes later. */
export const MEMBER_ARRIVED = 'MEMBER_ARRIVED';
export const MEMBER_CHANGED = 'MEMBER_CHANGED';

/**
 * What only its member may see, and what they looked for. A log-out leaves it, so that they find it again; it goes
 * when somebody else logs in on this phone.
 */
const accountKeys = [
  'stripe',
  'stripeOnboarding',
  'impact',
  'diaryEntries',
  'marketplace',
  'tip',
  'streamChat',
  'messaging',
  'storeFrontForm',
  'collections',
  'collectionItems',
  'search',
  'hashtags',
  'mentions',
] as const;
const accountDrafts = ['salesPost', 'storePhotos'] as const;
/** Their own record, and whom they follow: every profile tells that. */
const accountUsers = ['all', 'userProfiles', 'comment', 'avatarStatus', 'savedStatus'] as const;
const storedAccountKeys = [
  'userAddress',
  'streamUnreadCount',
  'identity',
  'unsentPosts',
  'newFollowingHashtag',
  'reviewsToOmitNextSession',
];

/** Tells after a restart whose the stored part is. */
const ownerKey = 'accountOwner';

const omit = <Value extends object>(value: Value, keys: readonly (keyof Value)[]): Partial<Value> =>
  Object.fromEntries(Object.entries(value).filter(([key]) => !keys.includes(key as keyof Value))) as Partial<Value>;

/** A reducer makes its first state again where it finds none. */
export const withoutAccount = (state: Partial<RootState>): Partial<RootState> => ({
  ...omit(state, accountKeys),
  ...(state.reviews && { reviews: omit(state.reviews, accountDrafts) as RootState['reviews'] }),
  ...(state.users && { users: omit(state.users, accountUsers) as RootState['users'] }),
});

function storedOwner(): string | undefined {
  try {
    return storage.get(ownerKey);
  } catch {
    return undefined;
  }
}

interface Arrival {
  type: typeof MEMBER_ARRIVED | typeof RECEIVED_VIEWER;
  _id: string;
  data?: ViewerRecord;
}

/** Empties what belongs to the former member before the state learns of the new one. */
export const watchMember: Middleware<object, RootState> = () => {
  let owner: string | undefined;

  return (next) => {
    const makeRoomFor = (newOwner: string) => {
      owner ??= storedOwner();
      if (owner && owner !== newOwner) {
        next({ type: MEMBER_CHANGED });
        for (const key of storedAccountKeys) void removeItem(key);
      }
      if (owner !== newOwner) void setItem(ownerKey, newOwner);
      owner = newOwner;
    };

    return (action) => {
      const { type, _id, data } = action as Partial<Arrival>;
      if (type === MEMBER_ARRIVED && _id) makeRoomFor(_id);
      if (type === RECEIVED_VIEWER && data?._id) {
        makeRoomFor(data._id);
        void setItem('identity', data.identity ?? '');
      }
      return next(action);
    };
  };
};
