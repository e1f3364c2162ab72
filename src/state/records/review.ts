import type { ReviewStatus } from '@/app/constants/reviewStatus';
import type { ReviewType } from '@/app/constants/reviewType';

import type { BrandRecord } from './brand';
import type { DishRecord } from './dish';
import type { ImageRecord } from './image';
import type { DeliveryOption, Price } from './marketplace';
import type { ProductRecord } from './product';
import type { Reference } from './reference';
import type { RestaurantRecord } from './restaurant';
import type { MemberRecord } from './user';

/** Old posts can also be reviews of a whole restaurant. */
export type ReviewTypeName = `${ReviewType}` | 'restaurant';
type ReviewStatusName = `${ReviewStatus}`;

/** From 1 to 5 each. Food has all of them, anything else only `overall`. */
export type ReviewRating = Partial<
  Record<'taste' | 'presentation' | 'nutrition' | 'value' | 'originality' | 'overall', number>
>;

/** A member, brand or hashtag that a text mentions. */
export interface TaggedEntity {
  id?: string;
  /** "user", "brand" or "hashtag". */
  type: string;
  name: string;
}

export interface LinkPreviewRecord {
  url: string;
  title: string;
  imageUrl: string;
}

/** What makes a post a listing. */
export interface SalesDetails {
  title: string;
  /** "0" asks for donations: buyers give what they like. */
  price: Price;
  /** The share of the price, from 0 to 1, that the buyer gets as impact credits. */
  impact?: { percentage: number };
  status?: 'on sale' | 'sold';
  hasMultipleQuantity?: boolean;
  categories?: string[];
  delivery?: DeliveryOption[];
}

/** A comment, or an answer to one, under a review or an article. */
export interface CommentRecord {
  _id: string;
  review?: string;
  article?: string;
  text: string;
  /** The text with its mentions marked; only there when it has some. */
  annotatedText?: string;
  taggedEntities?: TaggedEntity[];
  /** The id of the comment to which this one is an answer. Answers have no answers of their own. */
  responseTo?: string;
  /** The id of the member who is notified of the comment. */
  receiver?: string;
  user?: MemberRecord;
  /** The business in whose name the comment was written: its id, or in a comment just written here, its record. */
  restaurant?: Reference<Pick<RestaurantRecord, '_id' | 'name'>>;
  brand?: Reference<Pick<BrandRecord, '_id' | 'name'>>;
  /** Ids of members. */
  likes?: string[];
  /** A deleted comment stays in the list, and is shown as deleted. */
  status?: 'active' | 'deleted';
  languages?: string[];
  platform?: string;
  createdAt?: string;
}

/** A review of a dish or product, a general post or a listing. */
export interface ReviewRecord {
  _id: string;
  type: ReviewTypeName;
  status?: ReviewStatusName;
  /** Why moderators removed the post; empty if its author deleted it. */
  moderationReasons?: string[];
  user: MemberRecord;
  createdAt?: string;
  /** The name of the country in which it was posted. */
  country?: string;

  text?: string;
  /** The text with its mentions marked. */
  annotatedText?: string;
  taggedEntities?: TaggedEntity[];
  /** Without "#". Only posts made on this phone have them, since the server does not send them. */
  hashtags?: string[];
  /** The language codes of the text. */
  languages?: string[];
  images?: ImageRecord[];
  linkPreview?: Partial<LinkPreviewRecord>;
  /** Hashtags without "#". */
  sustainabilityLabels?: string[];

  rating?: ReviewRating;
  overall?: number;
  restaurant?: RestaurantRecord;
  dish?: DishRecord;
  brand?: BrandRecord;
  product?: ProductRecord;
  /** The reposted post, if this is a repost. */
  review?: ReviewRecord;
  sales?: SalesDetails;

  comments?: CommentRecord[];
  likesCount?: number;
  /** Whether the viewer likes the post; `isFollowed` tells whether they follow its author. */
  isLiked?: boolean;
  isFollowed?: boolean;
  /** In US dollars, once the review was rewarded. */
  impactAmount?: number;
  isCredited?: boolean;
}
