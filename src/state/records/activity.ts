import type { Activity, PushedActivity } from '@/app/constants/activities';

import type { ArticleRecord } from './article';
import type { BrandRecord } from './brand';
import type { CollectionRecord } from './collection';
import type { ImageRecord, PictureRecord } from './image';
import type { Reference } from './reference';
import type { RestaurantRecord } from './restaurant';
import type { ReviewRecord } from './review';
import type { MemberRecord } from './user';

/** Something that others did and the viewer is told about. */
export interface ActivityNotificationRecord {
  _id: string;
  type: Activity | PushedActivity;
  createdAt: string;
  sender?: MemberRecord;
  receiver?: MemberRecord;
  /** The business in whose name the sender acted. */
  restaurant?: Pick<RestaurantRecord, '_id' | 'name'> & { image?: PictureRecord };
  brand?: Pick<BrandRecord, '_id' | 'name'> & { image?: PictureRecord };

  /** What it is about. */
  review?: ReviewRecord;
  article?: ArticleRecord;
  /** The collection itself, whatever the name says. */
  collectionID?: Pick<CollectionRecord, '_id' | 'name' | 'image'>;
  image?: Omit<ImageRecord, 'review'> & { review?: Reference<ReviewRecord> };
  /** The text of the comment, or the id of the one that was liked. */
  comment?: string;
  commentID?: string;

  /** Of a gift of impact credits: all of it, who got most, and how many got some. */
  totalRedemptionAmount?: number;
  maxRedemptionPartner?: string;
  partnersCount?: number;
}
