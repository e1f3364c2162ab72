/*
 * Describes the actions that the reducers under `users` accept, grouped by what they concern: the
 * viewer, profiles, name suggestions, id lists and reviews. The groups form one union, told apart
 * by `type`, so a `case` in a reducer gives access to exactly the fields of that action. Each
 * reducer receives the whole union and returns its state unchanged for the types it does not
 * handle.
 */
import type { LOG_OUT } from '../auth/actionTypes';
import type { ReviewRecord } from '../records/review';
import type { MemberRecord, UserRecord, ViewerRecord } from '../records/user';
import type * as types from './actionTypes';
import type { ViewerStripe } from './viewer';

/**
 * The reducers find the member by `_id` and enter the new name; the entry under the old name stays
 * in `usernames`.
 */
export type Rename = {
  type: typeof types.UPDATED_USERNAME;
  _id: string;
  newUsername: string;
  oldUsername: string;
};

/**
 * LOG_OUT belongs here because `avatarStatus` must end a running upload on it.
 */
type ViewerAction =
  | {
      type:
        | typeof types.FETCHING_VIEWER
        | typeof types.ERROR_FETCHING_VIEWER
        | typeof types.UPDATING_VIEWER
        | typeof types.UPDATED_VIEWER
        | typeof types.ERROR_UPDATING_VIEWER
        | typeof types.USERS_INITIALIZED
        | typeof types.DELETE_STRIPE_ACCOUNT
        | typeof LOG_OUT;
    }
  | { type: typeof types.RECEIVED_VIEWER; data: ViewerRecord; _id?: string }
  | { type: typeof types.UPDATE_VIEWER_STRIPE_INFO; value: ViewerStripe }
  | { type: typeof types.TOGGLE_CHECKING_STRIPE_STATUS; value: boolean }
  | { type: typeof types.CHANGE_SAVED_OFFSET; category: string; offset: number };

/**
 * Lookups are tracked by `username`, since the id is not known until RECEIVED_USER brings the
 * record. A null `value` in UPDATED_USERS leaves the table as it is.
 */
type ProfileAction =
  | {
      type: typeof types.FETCHING_USER | typeof types.ERROR_FETCHING_USER | typeof types.NO_USER_FOUND;
      username: string;
    }
  | { type: typeof types.RECEIVED_USER; data: UserRecord }
  | { type: typeof types.UPDATED_USERS; _id: string; value: Partial<ViewerRecord> | null }
  | { type: typeof types.RECEIVED_REFERRAL_CODE; userId: string; referralCode: string }
  | {
      type: typeof types.RECEIVED_USER_FOLLOWING_FOLLOWERS_COUNT;
      userId: string;
      numOfFollowing: number;
      numOfFollowers: number;
    }
  | { type: typeof types.UPLOADING_AVATAR | typeof types.ERROR_UPLOADING_AVATAR }
  | { type: typeof types.UPLOADED_AVATAR; viewerID: string; avatar: string }
  | Rename;

/**
 * The start and the answer of a lookup both carry `time`, by which an answer to an older lookup is
 * recognised and ignored.
 */
type SuggestionAction =
  | { type: typeof types.LOADING_USERS_COMMENT | typeof types.ERROR_FETCHING_USERS_COMMENT }
  | { type: typeof types.FETCHING_USERS_COMMENT; time: number }
  | { type: typeof types.RECEIVED_USERS_COMMENT; data: MemberRecord[]; query: string; time: number };

/** Adds an id to one of the lists in the viewer's record, or removes it. FOLLOWING_BRAND adds to `followedBrands`. */
type ListedAction<Type extends string, IdField extends string> = {
  type: Type;
  viewerID: string;
} & Record<IdField, string>;

/**
 * The name of the id field depends on the type, and `idIn` relies on that to find the id. A type
 * added here must also get a row in the `changes` table of `idLists`, or that table no longer
 * compiles.
 */
export type IdListAction =
  | ListedAction<'FOLLOWING_BRAND' | 'UNFOLLOWING_BRAND' | 'BRAND_INFO_PROVIDED', 'brandID'>
  | ListedAction<
      | 'FOLLOWING_RESTAURANT'
      | 'UNFOLLOWING_RESTAURANT'
      | 'POKING_RESTAURANT'
      | 'UNPOKING_RESTAURANT'
      | 'RESTAURANT_INFO_PROVIDED',
      'restaurantID'
    >
  | ListedAction<'LIKING_ARTICLE' | 'UNLIKING_ARTICLE' | 'SAVING_ARTICLE' | 'UNSAVING_ARTICLE', 'articleID'>
  | ListedAction<
      'FOLLOW_COLLECTIONS' | 'UNFOLLOW_COLLECTIONS' | 'LIKE_COLLECTIONS' | 'UNLIKE_COLLECTIONS',
      'collectionID'
    >;

/**
 * A deletion names the review's type as well, because the table holds only ids of reviews and
 * could not tell whether the deleted one was counted.
 */
type PostAction =
  | { type: 'POST_REVIEW_COMPLETE'; data: Pick<ReviewRecord, '_id' | 'type' | 'user'> }
  | { type: 'DELETED_REVIEW'; viewerID: string; reviewID: string; reviewType: string };

export type UsersAction = ViewerAction | ProfileAction | SuggestionAction | IdListAction | PostAction;
