import { deleteAccount, deleteStripeAccountAction } from './users/account';
import { unblockBlockedUsers, updateBlockedUsers } from './users/blocks';
import { setDefaultAvatar, updateAvatar } from './users/avatar';
import {
  checkFollowing,
  fetchCollections,
  follow,
  followZorvelaUser,
  getFollowingFollowersCount,
} from './users/follows';
import {
  fetchAmbassador,
  fetchUser,
  update,
  updateCheckedNotificationDate,
  updateImpactDiaryNotificationEnabled,
} from './users/profile';
import { updateUsername } from './users/username';
import {
  fetchViewer,
  handleToken,
  initializeUser,
  referredLoginAndFollow,
  retryFetchViewer,
  userInitialized,
} from './users/viewer';

/** Everything about people, as the services index offers it. */
export const users = {
  userInitialized,
  handleToken,
  initializeUser,
  fetchViewer,
  retryFetchViewer,
  referredLoginAndFollow,
  follow,
  followZorvelaUser,
  checkFollowing,
  fetchCollections,
  fetchAmbassador,
  fetchUser,
  updateAvatar,
  setDefaultAvatar,
  updateUsername,
  update,
  updateCheckedNotificationDate,
  updateImpactDiaryNotificationEnabled,
  deleteAccount,
  updateBlockedUsers,
  unblockBlockedUsers,
  deleteStripeAccountAction,
  getFollowingFollowersCount,
};
