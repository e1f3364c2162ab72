import { getEntry } from '@/state/getEntry';
import type { ActivityNotificationRecord } from '@/state/records/activity';

type Notification = ActivityNotificationRecord;
type Ids = (string | undefined)[];

/**
 * The activities that a member can repeat, such as following somebody, and the ids by which a repetition is recognised.
 */
const repeatable: Partial<Record<Notification['type'], (notification: Notification) => Ids>> = {
  followSuccess: ({ sender }) => [sender?._id],
  followCollectionSuccess: ({ collectionID: collection, sender }) => [collection?._id, sender?._id],
  likePhotoSuccess: ({ image, sender }) => [image?._id, sender?._id],
  likeReviewSuccess: ({ review, sender }) => [review?._id, sender?._id],
  likeReviewCommentSuccess: ({ commentID, sender }) => [commentID, sender?._id],
  likeArticleSuccess: ({ article, sender }) => [article?._id, sender?._id],
  repostReviewSuccess: ({ review, sender }) => [review?._id, sender?._id],
};

/** If a member did the same thing several times, only the newest of these activities stays. */
function displayUniqueActions(newestFirst: readonly Notification[]): Notification[] {
  const shown = new Set<string>();
  return newestFirst.filter((notification) => {
    const { type, collectionID: collection } = notification;
    // Hidden if the list was deleted. All other activities stay when a record is gone.
    if (type === 'followCollectionSuccess' && !collection) return false;
    const ids = getEntry(repeatable, type)?.(notification);
    // If a record was deleted, its id is missing. The activity cannot be compared then, and stays.
    if (!ids?.every(Boolean)) return true;
    const key = [type, ...ids].join(' ');
    const isRepeated = shown.has(key);
    shown.add(key);
    return !isRepeated;
  });
}

/** The rows of the list: what came in since the last visit, then everything older, each part without repetitions. */
export function listedActivities(newestFirst: readonly Notification[], checkedNotification?: string): Notification[] {
  // NaN before the first visit: then everything counts as older.
  const lastVisit = Date.parse(checkedNotification ?? '');
  const isNew = ({ createdAt }: Notification) => Date.parse(createdAt) >= lastVisit;
  return [
    ...displayUniqueActions(newestFirst.filter(isNew)),
    ...displayUniqueActions(newestFirst.filter((notification) => !isNew(notification))),
  ];
}
