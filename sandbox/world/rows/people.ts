import type { Activity, PushedActivity } from '@/app/constants/activities';
import type { Identity, SellerAccount, StoreRecord } from '@/state/records/user';

import type { Row } from '../Table';

/** An account at the sign-in service, with which a member logs in. */
export interface Account extends Row {
  email: string;
  password?: string;
  /** The member's ids at other sign-in providers, by provider id. */
  providers: Record<string, string>;
  isDisabled?: boolean;
  /** How often its tokens were revoked: whoever was signed in before gets no new ones. */
  revocations?: number;
  /** Wrong passwords in a row; too many lock the account for a while. */
  failures: number;
  createdAt: string;
  lastLoginAt: string;
}

/** A member of the community, with what only they themselves may see. */
export interface Person extends Row {
  username: string;
  name: string;
  email: string;
  accountId?: string;
  avatar?: string;
  identity?: Identity;
  description: string;
  website: string;
  homeCountryCode: string;
  /** The charity partner that the account belongs to. */
  partner?: string;
  streamId: string;
  influencer: boolean;
  referralCode?: string;
  /** The member whose invitation they followed. */
  invitedBy?: string;
  store: StoreRecord;
  createdAt: string;

  followedUsers: string[];
  followedBrands: string[];
  followedRestaurants: string[];
  followedCollections: string[];
  /** Tags without "#". */
  followedHashtags: string[];
  likedArticles: string[];
  savedArticles: string[];
  likedCollections: string[];
  blockedUsers: string[];

  interests: string[];
  preferredPartner?: string;
  businesses: string[];
  impactCredits: number;
  pendingRedeem: boolean;
  /** Restaurants whose page they used to ask for vegan dishes. Those asked after a review are in `reviewPoked`. */
  voted: string[];
  /** Restaurants and brands about which they have answered questions. */
  infoProvided: string[];
  pokedBrands: string[];
  reviewPoked: string[];
  reviewPokedBrands: string[];

  receivesEmails: boolean;
  currency?: string;
  language?: string;
  appLanguage?: string;
  latitude?: number;
  longitude?: number;
  appOS?: string;
  appVersion?: string;
  appBuild?: string;
  checkedNotification?: string;
  impactDiaryNotificationEnabled: boolean;
  /** Seller accounts by country code. */
  stripe: Partial<Record<string, SellerAccount>>;
  /** The payment service does not want them as a seller. */
  isRefusedAsSeller?: boolean;
  pushTokens: { os: string; token: string }[];
  /** The member has deleted their account. */
  isGone?: boolean;
}

/** Something that a member is told about in the activity list. */
export interface Notification extends Row {
  type: Activity | PushedActivity;
  sender: string;
  receiver: string;
  createdAt: string;
  /** Set when the sender acted in the name of a business. */
  restaurant?: string;
  brand?: string;
  review?: string;
  article?: string;
  collection?: string;
  image?: string;
  comment?: string;
  commentID?: string;
  totalRedemptionAmount?: number;
  maxRedemptionPartner?: string;
  partnersCount?: number;
}

/** An email to a member or the team. It is only shown on the control page. */
export interface Mail extends Row {
  to: string;
  subject: string;
  text: string;
  /** Where the mail's button leads, on the sandbox itself. */
  link?: string;
  sentAt: string;
}
