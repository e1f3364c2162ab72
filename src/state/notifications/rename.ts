import type { ActivityNotificationRecord } from '../records/activity';
import { renameMentions } from '../reviews/rename';
import type { Rename } from '../users/actions';

type Named = { _id?: string; username?: string };

const renamed = <Member extends Named>(member: Member, { _id, newUsername }: Rename): Member =>
  member._id === _id ? { ...member, username: newUsername } : member;

/** Gives a member their new name wherever a notification shows it. */
export function renameInNotification(
  notification: ActivityNotificationRecord,
  rename: Rename,
): ActivityNotificationRecord {
  const { sender, receiver, review, comment } = notification;
  return {
    ...notification,
    ...(sender && { sender: renamed(sender, rename) }),
    ...(receiver && { receiver: renamed(receiver, rename) }),
    ...(review?.user && { review: { ...review, user: renamed(review.user, rename) } }),
    ...(comment && { comment: renameMentions(comment, rename) }),
  };
}
