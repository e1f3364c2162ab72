import type { ImageRecord } from './image';
import type { ReviewTypeName } from './review';

export type Identity = 'vegan / plant-based' | 'vegetarian' | 'flexitarian' | 'pescatarian' | 'omnivore';

/** A member as other records carry them: who wrote a comment, the owner of a list. */
export interface MemberRecord {
  _id: string;
  username: string;
  /** The address of their photo. */
  avatar?: string;
  /** Set if the account belongs to a charity. Only posts and profiles tell this. */
  partner?: string | null;
}

export interface StoreRecord {
  name?: string;
  headline?: string;
  story?: string;
  images?: ImageRecord[];
  /** The address of a picture. */
  backdrop?: string;
}

/** What everybody may know of a member. */
export interface UserRecord extends MemberRecord {
  name?: string;
  /** Empty until the member has chosen one. Members without a photo get the default avatar of their identity. */
  identity?: Identity | '';
  /** As it was when the record was read; `state.follows` may know better. */
  isFollowed?: boolean;
  description?: string;
  website?: string;
  /** The name of their home country. */
  home?: string;
  homeCountryCode?: string;
  /** Their name in the chat. */
  streamId?: string;
  /** Ambassadors have a referral code. */
  influencer?: boolean;
  referralCode?: string;
  /** Ids of all their posts. */
  reviews?: string[];
  /** How many of the posts are reviews, rather than general posts or listings. */
  reviewsCount?: number;
  latestContentType?: ReviewTypeName;
  numOfFollowers?: number;
  numOfFollowing?: number;
  approvedDonations?: { count?: number; amount?: number };
  store?: StoreRecord;
  followedBrands?: string[];
  followedRestaurants?: string[];
  followedCollections?: string[];
}

/** An account with the payment service, one for each country. */
export interface SellerAccount {
  sellerId?: string;
  isOnboarded?: boolean;
}

/** The logged-in member, with what only they may know. */
export interface ViewerRecord extends UserRecord {
  email?: string;
  receivesEmails?: boolean;
  createdAt?: string;
  /** The language codes that the app last reported: the phone's, and that of the app's texts. */
  language?: string;
  appLanguage?: string;
  /** The grid cell of their last position. */
  location?: { hex?: string };
  latitude?: number;
  longitude?: number;
  appOS?: string;
  appVersion?: string;
  appBuild?: string;

  /** When they last looked at the activity list. */
  checkedNotification?: string;
  impactDiaryNotificationEnabled?: boolean;
  /** By country code. */
  stripe?: Partial<Record<string, SellerAccount>>;
  blockedUsers?: string[];
  interests?: string[];
  preferredPartner?: string;
  /** The businesses in whose name they may write. */
  businesses?: string[];

  /** The restaurants and brands that they have asked for vegan offers: those in any of the four lists. */
  voted?: string[];
  pokedBrands?: string[];
  reviewPoked?: string[];
  reviewPokedBrands?: string[];
  /** Restaurants and brands about which they have answered questions. */
  infoProvided?: string[];
  likedArticles?: string[];
  savedArticles?: string[];
  likedCollections?: string[];
  /** From this phone's storage, not from the server. */
  viewedPostOnboarding?: boolean;
}
