/*
 * Keeps one table of members by id, in which the viewer is an entry like the others. Whole records
 * replace an entry, while smaller updates are laid over it with `patched`. Id lists, renames and
 * reviews depend on what the entry already holds, so they go through `withChange`, which skips
 * unknown members. Returning the same table when nothing changes lets selectors and components see
 * that nothing happened.
 */
import { DEFAULT_AVATARS } from '@/app/constants/defaultAvatars';

import { patched } from '../records/entityTable';
import type { ViewerRecord } from '../records/user';
import { getEntry } from '../getEntry';
import type { UsersAction } from './actions';
import * as types from './actionTypes';
import { changedIdList, isIdListAction } from './idLists';

/** What is known of a member; the viewer's entry has more fields. */
export type UserEntry = Partial<ViewerRecord> & { isLoading?: boolean; error?: boolean; complete?: boolean };

export type UserTable = Record<string, UserEntry>;

const noUsers: UserTable = {};

const isDefaultAvatar = (avatar: string): boolean => Object.values(DEFAULT_AVATARS).includes(avatar);

/** A default avatar changes together with the member's identity; a photo of their own stays. */
function avatarFor(user: UserEntry | undefined, value: Partial<ViewerRecord>): Pick<UserEntry, 'avatar'> {
  // In a whole record other fields come first, so that it does not count as a change of the identity.
  const isIdentityChange = Object.keys(value)[0] === 'identity';
  // An empty result leaves the avatar to the other fields of the update. A member without any
  // avatar gets a default one, like a member who has a default one already.
  if (!isIdentityChange || (user?.avatar && !isDefaultAvatar(user.avatar))) return {};
  // An identity that has no picture of its own, or an empty one, falls back to `noIdentity`.
  return { avatar: getEntry<string>(DEFAULT_AVATARS, value.identity ?? '') ?? DEFAULT_AVATARS.noIdentity };
}

/**
 * Reviews of these two types are listed with the member but left out of `reviewsCount`.
 */
const isCounted = (reviewType: string): boolean => reviewType !== 'general' && reviewType !== 'sales';

/** Changes a member, if they are known. Returns the same table if there is nothing to change. */
function withChange(
  all: UserTable,
  id: string | undefined,
  change: (user: UserEntry) => UserEntry | undefined,
): UserTable {
  // Without an id the lookup uses an empty key, and the check of `id` below then prevents any
  // write.
  const user = getEntry(all, id ?? '');
  const patch = user && change(user);
  return id && patch ? patched(all, id, patch) : all;
}

export function all(state = noUsers, action: UsersAction): UserTable {
  // These actions are taken out first, because their types are rows in the `changes` table and not
  // cases below.
  if (isIdListAction(action)) return withChange(state, action.viewerID, (viewer) => changedIdList(viewer, action));

  switch (action.type) {
    case types.RECEIVED_VIEWER:
    case types.RECEIVED_USER:
      // The entry is not merged with the old one: a field that the new record lacks is gone
      // afterwards. `complete` tells such an entry from one built from partial updates.
      return { ...state, [action.data._id]: { ...action.data, isLoading: false, error: false, complete: true } };
    case types.UPDATED_USERS: {
      const { _id, value } = action;
      // The avatar is spread last, so the default picture for a new identity wins over an avatar
      // in the same update.
      return value ? patched(state, _id, { ...value, ...avatarFor(getEntry(state, _id), value) }) : state;
    }
    case types.RECEIVED_REFERRAL_CODE:
      return patched(state, action.userId, { referralCode: action.referralCode });
    case types.RECEIVED_USER_FOLLOWING_FOLLOWERS_COUNT: {
      const { userId, numOfFollowing, numOfFollowers } = action;
      return patched(state, userId, { numOfFollowing, numOfFollowers });
    }
    case types.UPLOADED_AVATAR:
      return patched(state, action.viewerID, { avatar: action.avatar });
    case types.UPDATED_USERNAME: {
      const { _id, newUsername } = action;
      // A referral code follows the name in capitals: renaming to "mia" makes it "MIA". If no code
      // is known yet, none is invented.
      return withChange(state, _id, ({ referralCode }) => ({
        username: newUsername,
        ...(referralCode && { referralCode: newUsername.toUpperCase() }),
      }));
    }
    case 'POST_REVIEW_COMPLETE': {
      const { data } = action;
      // The newest review goes first. With a count of 4, a "general" review leaves 4 and a counted
      // type gives 5.
      return withChange(state, data?.user?._id, ({ reviews = [], reviewsCount = 0 }) => ({
        reviews: [data._id, ...reviews],
        reviewsCount: isCounted(data.type) ? reviewsCount + 1 : reviewsCount,
      }));
    }
    case 'DELETED_REVIEW': {
      const { viewerID, reviewID, reviewType } = action;
      // The count stops at zero, for instance when it was never read and so starts from 0 here.
      return withChange(state, viewerID, ({ reviews = [], reviewsCount = 0 }) => ({
        reviews: reviews.filter((id) => id !== reviewID),
        reviewsCount: isCounted(reviewType) ? Math.max(0, reviewsCount - 1) : reviewsCount,
      }));
    }
    default:
      return state;
  }
}
