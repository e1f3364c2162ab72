import { useEffect, useEffectEvent } from 'react';

import { services } from '@/services/services';
import { selectIsFollowingHashtag } from '@/state/follows/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

interface FollowedTag {
  isFollowing: boolean;
  /** Asks the server once more. */
  read: () => void;
  /** Follows or unfollows the hashtag. This shows at once, and is reverted if the server refuses. */
  toggle: () => void;
}

/** Whether the viewer follows a hashtag. The server is asked again when the section of the hashtag's page changes. */
export function useFollowedTag(tag: string, section: string): FollowedTag {
  const dispatch = useAppDispatch();
  const viewerId = useAppSelector(selectViewerId);
  const isFollowing = useAppSelector((state) => selectIsFollowingHashtag(state, tag));

  const read = () => void dispatch(services.hashtags.readFollow(tag));
  const readNow = useEffectEvent(read);
  useEffect(() => readNow(), [tag, section, viewerId]);

  return { isFollowing, read, toggle: () => void dispatch(services.hashtags.follow({ hashtag: tag, isFollowing })) };
}
