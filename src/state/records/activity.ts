import type { Activity, PushedActivity } from '@/app/constants/activities';

import type { ArticleRecord } from './article';
import type { BrandRecord } from './brand';
import type { CollectionRecord } from './collection';
import type { DishRecord } from './dish';
import type { ImageRecord, PictureRecord } from './image';
import type { Price } from './marketplace';
import type { ProductRecord } from './product';
import type { Reference } from './reference';
import type { RestaurantRecord } from './restaurant';
import type { ReviewRecord, SalesDetails } from './review';
import type { MemberRecord, UserRecord } from './user';

type Named<Entity extends { _id: string; name: string }> = Pick<Entity, '_id' | 'name'>;

/** A post in a notification, with only a few fields. */
export interface NotificationReview extends Pick<ReviewRecord, '_id' | 'type' | 'impactAmount'> {
  user?: Pick<MemberRecord, '_id' | 'username'>;
  images?: Pick<ImageRecord, '_id' | 'path'>[];
  dish?: Named<DishRecord>;
  restaurant?: Named<RestaurantRecord>;
  product?: Named<ProductRecord>;
  brand?: Named<BrandRecord>;
  sales?: Pick<SalesDetails, 'title'> & { price: Pick<Price, 'amount'> };
  /** The reposted post, if this is a repost. */
  review?: NotificationReview;
}

/** Something that others did and the viewer is told about. */
export interface ActivityNotificationRecord {
  _id: string;
  type: Activity | PushedActivity;
  createdAt: string;
  sender?: Pick<UserRecord, '_id' | 'username' | 'avatar' | 'identity' | 'isFollowed'>;
  receiver?: Pick<MemberRecord, '_id' | 'username'>;
  /** The business in whose name the sender acted. */
  restaurant?: Named<RestaurantRecord> & { image?: PictureRecord };
  brand?: Named<BrandRecord> & { image?: PictureRecord };

  /** The record that the notification is about, if any. */
  review?: NotificationReview;
  article?: Pick<ArticleRecord, '_id' | 'slug' | 'title' | 'image' | 'categories'>;
  /** The collection itself, in spite of the name. */
  collectionID?: Pick<CollectionRecord, '_id' | 'name' | 'image'>;
  /** A photo, and the post that holds it. */
  image?: Pick<ImageRecord, '_id' | 'path'> & { review?: Reference<Pick<ReviewRecord, '_id'>> };
  /** The text of a comment. */
  comment?: string;
  /** The id of a comment that was liked. */
  commentID?: string;

  /** For a donation of impact credits: its total, the partner who got the most, and the number of partners. */
  totalRedemptionAmount?: number;
  maxRedemptionPartner?: string;
  partnersCount?: number;
}
