/*
 * Gives lists of members a function that follows or unfollows one of them. A press first passes
 * the login gate, which leads a visitor to the sign-up; for a logged-in viewer the change goes to
 * the store and then to analytics. A screen that reports follows in another form passes its own
 * `track`.
 */
import { useLoginGate } from '@/components/useLoginGate';
import { users } from '@/services/users';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { MemberRecord } from '@/state/records/user';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

/** `isFollowing` is the state before the press, `index` the member's position in the list. */
export type FollowUser = (
  member: Pick<MemberRecord, '_id' | 'username'>,
  isFollowing: boolean,
  index: number,
) => Promise<void>;

type Track = (screen: string, ...follow: Parameters<FollowUser>) => void;

const trackFollowInList: Track = (screen, { _id, username }, isFollowing, index) =>
  void sendEvent({
    event: isFollowing ? EVENT_NAMES.user.unfollowUser : EVENT_NAMES.user.followUser,
    data: { screen, user_id: _id, username, list_index: index },
  });

/** Follows or unfollows a member of a list. */
export function useFollowUser(screen: string, track = trackFollowInList): FollowUser {
  const dispatch = useAppDispatch();
  const viewerID = useAppSelector(selectViewerId);

  const follow: FollowUser = async (member, isFollowing, index) => {
    // The request is not awaited, so the event below records the press even if the server later
    // refuses the change.
    void dispatch(users.follow({ userID: member._id, viewerID, isFollowing }));
    track(screen, member, isFollowing, index);
  };
  // The screen and the action also describe the sign-up event when the gate stops a visitor.
  const [followUser] = useLoginGate(screen, engagementActions.followUser, follow);
  return followUser;
}
