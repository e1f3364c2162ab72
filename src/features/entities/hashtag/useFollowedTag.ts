import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { getTag } from '@/services/hashtags';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

interface FollowedTag {
  isFollowing: boolean;
  /** Asks the server once more. */
  read: () => void;
  /** Follows the hashtag, or no longer; it shows at once and is taken back when the server refuses. */
  toggle: () => void;
}

/** Whether the viewer follows a hashtag, which no list of theirs says; asked anew with each section of its page. */
export function useFollowedTag(tag: string, section: string): FollowedTag {
  const dispatch = useAppDispatch();
  const viewerId = useAppSelector(selectViewerId);
  const [isFollowing, setIsFollowing] = useState(false);
  /** An answer to a question from before the last change says what was. */
  const changes = useRef(0);
  const change = (next: boolean) => {
    changes.current += 1;
    setIsFollowing(next);
  };

  const read = async () => {
    const before = changes.current;
    const answer = await getTag(tag);
    if (changes.current === before && answer.isFollowing !== undefined) setIsFollowing(answer.isFollowing);
  };
  const readNow = useEffectEvent(read);
  useEffect(() => void readNow(), [tag, section, viewerId]);

  const toggle = async () => {
    change(!isFollowing);
    change(await dispatch(services.hashtags.follow({ hashtag: tag, isFollowing })));
  };

  return { isFollowing, read: () => void read(), toggle: () => void toggle() };
}
