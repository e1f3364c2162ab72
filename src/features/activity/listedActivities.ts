import { ownEntry } from '@/state/ownEntry';
import type { ActivityNotificationRecord } from '@/state/records/activity';

type Notification = ActivityNotificationRecord;
type Ids = (string | undefined)[];

/** What a member can do again and again; each is shown once for the ids that it gives. */
const repeatable: Partial<Record<Notification['type'], (notification: Notification) => Ids>> = {
  followSuccess: ({ sender }) => [sender?._id],
  followCollectionSuccess: ({ collectionID: collection, sender }) => [collection?._id, sender?._id],
  likePhotoSuccess: ({ image, sender }) => [image?._id, sender?._id],
  likeReviewSuccess: ({ review, sender }) => [review?._id, sender?._id],
  likeReviewCommentSuccess: ({ commentID, sender }) => [commentID, sender?._id],
  likeArticleSuccess: ({ article, sender }) => [article?._id, sender?._id],
  repostReviewSuccess: ({ review, sender }) => [review?._id, sender?._id],
};

/** Leaves the newest of what a member did several times to the same thing. */
function displayUniqueActions(newestFirst: readonly Notification[]): Notification[] {
  const shown = new Set<string>();
  return newestFirst.filter((notification) => {
    const { type, collectionID: collection } = notification;
    if (type === 'followCollectionSuccess' && !collection) return false;
    const ids = ownEntry(repeatable, type)?.(notification);
    // Without its records nobody can tell whether it is a repetition.
    if (!ids?.every(Boolean)) return true;
    const key = [type, ...ids].join(' ');
    const isRepeated = shown.has(key);
    shown.add(key);
    return !isRepeated;
  });
}

/** The rows of the list: what came in since the last visit, then the earlier rest, each without repetitions. */
export function listedActivities(newestFirst: readonly Notification[], checkedNotification?: string): Notification[] {
  // Somebody who has never looked has no last visit; everything is earlier then.
  const lastVisit = Date.parse(checkedNotification ?? '');
  const isNew = ({ createdAt }: Notification) => Date.parse(createdAt) >= lastVisit;
  return [
    ...displayUniqueActions(newestFirst.filter(isNew)),
    ...displayUniqueActions(newestFirst.filter((notification) => !isNew(notification))),
  ];
}
