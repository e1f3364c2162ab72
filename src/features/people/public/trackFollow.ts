import type { MemberRecord } from '@/state/records/user';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';

type Followed = Partial<Pick<MemberRecord, '_id' | 'username'>>;

/** Tells analytics that the viewer has followed or unfollowed a member. `isFollowing` is the state before the press. */
export function trackFollow(screen: string, { _id, username }: Followed, isFollowing: boolean): void {
  const { followUser, unfollowUser } = EVENT_NAMES.user;
  void sendEvent({
    event: isFollowing ? unfollowUser : followUser,
    data: { screen_name: screen, user_id: _id, username },
  });
  if (!isFollowing) trackMoE(MARKETING_EVENT_NAMES.moEngage.follow.user, { id: _id, username });
}
