import { isMember } from '../isMember';
import { ownEntry } from '../ownEntry';
import type { UserRecord } from '../records/user';
import type { RootState } from '../types';
import { selectViewerId } from '../users/selectors';

/**
 * Whether the viewer follows a member: what happened since then counts more than the member's record. The viewer's own
 * record may still be on its way.
 */
export const selectIsFollowing = (
  state: RootState,
  { _id, isFollowed = false }: Pick<UserRecord, '_id' | 'isFollowed'>,
): boolean =>
  (Boolean(selectViewerId(state)) || isMember(state.token)) &&
  (ownEntry(state.follows.followStatus, _id) ?? isFollowed);

/** Hashtags stand beside the members, whose ids have no such sign. */
export const hashtagKey = (hashtag: string): string => `#${hashtag.toLowerCase()}`;

export const selectIsFollowingHashtag = (state: RootState, hashtag: string): boolean =>
  selectIsFollowing(state, { _id: hashtagKey(hashtag) });
