import { getEntry } from '../getEntry';
import { isMemberToken } from '../isMemberToken';
import type { UserRecord } from '../records/user';
import type { RootState } from '../types';
import { selectViewerId } from '../users/selectors';

/**
 * Whether the viewer follows a member. What `state.follows` says counts more than the member's record, which may be
 * older. The token tells members from visitors even while the viewer's own record is still loading.
 */
export const selectIsFollowing = (
  state: RootState,
  { _id, isFollowed = false }: Pick<UserRecord, '_id' | 'isFollowed'>,
): boolean =>
  (Boolean(selectViewerId(state)) || isMemberToken(state.token)) &&
  (getEntry(state.follows.followStatus, _id) ?? isFollowed);

/** The key of a hashtag in `followStatus`; the "#" tells it from the ids of members. */
export const hashtagKey = (hashtag: string): string => `#${hashtag.toLowerCase()}`;

export const selectIsFollowingHashtag = (state: RootState, hashtag: string): boolean =>
  selectIsFollowing(state, { _id: hashtagKey(hashtag) });
