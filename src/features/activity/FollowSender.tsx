/*
 * Connects the follow button of a card to the store: it reads whether the viewer follows the
 * sender, and dispatches `followUser` on a press. The value from the current render goes along,
 * because `followUser` expects the state before the press.
 */
import { FollowButton } from '@/components/FollowButton';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { selectIsFollowing } from '@/state/follows/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { UserRecord } from '@/state/records/user';

import { followUser } from './followUser';

/** Follows the member whose activity the card shows. */
export function FollowSender({ sender }: { sender: UserRecord }) {
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectDeviceLanguage);
  const isFollowing = useAppSelector((state) => selectIsFollowing(state, sender));

  return (
    <FollowButton
      follow={() => dispatch(followUser(sender, isFollowing))}
      isFollowing={isFollowing}
      language={language}
    />
  );
}
