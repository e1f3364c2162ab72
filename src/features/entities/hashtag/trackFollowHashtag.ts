import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';

interface Press {
  /** The id of the hashtag, if the route has it. */
  hashtag?: string;
  tag: string;
  /** The state before the press. */
  isFollowing: boolean;
}

export function trackFollowHashtag({ hashtag, tag, isFollowing }: Press): void {
  const { followHashtag, unFollowHashtag } = EVENT_NAMES.hashtag;
  void sendEvent({ event: isFollowing ? unFollowHashtag : followHashtag, data: { hashtag_id: hashtag, hashtag: tag } });
  if (!isFollowing) trackMoE(MARKETING_EVENT_NAMES.moEngage.follow.hashtag, { id: hashtag, name: tag });
}
