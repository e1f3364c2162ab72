import { FollowButton } from '@/components/FollowButton';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { ownEntry } from '@/state/ownEntry';
import type { MemberRecord } from '@/state/records/user';

import { followUser } from './followUser';

/** Follows whoever acted; what is known of it since then counts more than their record. */
export function FollowSender({ sender }: { sender: MemberRecord }) {
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectDeviceLanguage);
  const known = useAppSelector(({ follows }) => ownEntry(follows.followStatus, sender._id));
  const isFollowing = known ?? sender.isFollowed ?? false;

  return (
    <FollowButton
      follow={() => dispatch(followUser(sender, isFollowing))}
      isFollowing={isFollowing}
      language={language}
    />
  );
}
