import { config } from '@/app/config';
import { getEntry } from '@/state/getEntry';
import type { ActivityNotificationRecord, NotificationReview } from '@/state/records/activity';

import type { TargetName } from './targets';

type Notification = ActivityNotificationRecord;

interface Thumbnail {
  path: string;
  target: TargetName;
}

/** What the card of an activity has besides its text. */
interface CardExtras {
  /** Where a press on the card leads. */
  target?: TargetName;
  thumbnail?: (notification: Notification) => Thumbnail | undefined;
  button?: 'follow' | 'shareDonation' | 'invite';
}

const toThumbnail = (path: string | null | undefined, target: TargetName): Thumbnail => ({
  path: path || config.placeholderImage,
  target,
});

const article: CardExtras = { thumbnail: (notification) => toThumbnail(notification.article?.image, 'article') };

const collection: CardExtras = {
  target: 'collection',
  thumbnail: (notification) => toThumbnail(notification.collectionID?.image?.path, 'collection'),
};

/** A repost shows the pictures of what it reposts. */
function firstPicture(review: NotificationReview | undefined, target: TargetName): Thumbnail | undefined {
  const images = (review?.review ?? review)?.images;
  return images?.length ? toThumbnail(images[0]?.path, target) : undefined;
}

const review: CardExtras = {
  target: 'review',
  thumbnail: (notification) => firstPicture(notification.review, 'review'),
};

const donation: CardExtras = { button: 'shareDonation' };

const extrasByType: Record<Notification['type'], CardExtras> = {
  commentArticleSuccess: article,
  commentArticleTag: article,
  likeArticleSuccess: article,
  replyArticleSuccess: article,

  followCollectionSuccess: collection,
  likeCollectionSuccess: collection,

  commentReviewSuccess: review,
  commentReviewTag: review,
  likeReviewSuccess: review,
  newReviewTag: review,
  paymentSuccess: review,
  replyReviewSuccess: review,
  reviewFlagged: review,
  repostReviewSuccess: { target: 'review' },
  likeReviewCommentSuccess: {
    target: 'review',
    // A comment under a repost gets no picture: the repost has none of its own.
    thumbnail: (notification) =>
      notification.review?.images?.length ? firstPicture(notification.review, 'review') : undefined,
  },
  rewardReviewSuccess: {
    target: 'reviewReward',
    thumbnail: (notification) => firstPicture(notification.review, 'reviewReward'),
  },

  likePhotoSuccess: { thumbnail: ({ image }) => toThumbnail(image?.path, 'photo') },
  followSuccess: { button: 'follow' },
  userReferralSuccess: { target: 'user', button: 'invite' },

  redeemAnimalSuccess: donation,
  redeemAnimalSuccessGrouped: donation,
  redeemFailure: { thumbnail: (notification) => toThumbnail(notification.review?.images?.[0]?.path, 'review') },
};

/** All fields are undefined for a kind of activity that this version of the app does not know. */
export function extrasOf(notification: Notification) {
  const { target, thumbnail, button } = getEntry(extrasByType, notification.type) ?? {};
  return { target, button, thumbnail: thumbnail?.(notification) };
}

export type ButtonName = NonNullable<CardExtras['button']>;
