/*
 * Ties each screen name to the params that its screen accepts, as types without any code at run
 * time. The keys limit which names a stack can register, and the values type the `getId` functions
 * of the screen lists. The route types then add `undefined` to each entry, so a screen has to cope
 * with missing params as a whole as well as with single missing fields. Records come in partial
 * form, because an opener may know no more than an id.
 */
import type { ArticleRecord } from '@/state/records/article';
import type { BrandRecord } from '@/state/records/brand';
import type { CategoryRecord } from '@/state/records/category';
import type { CollectionRecord } from '@/state/records/collection';
import type { DishRecord } from '@/state/records/dish';
import type { ProductRecord } from '@/state/records/product';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { CommentRecord, ReviewRecord } from '@/state/records/review';
import type { UserRecord } from '@/state/records/user';

/** A whole record, or as much of it as the opener knows: often only its id; null from a broken link. */
type Known<Entity> = { [Field in keyof Entity]?: Entity[Field] | undefined } | null;

/**
 * These words double as the keys of `SavedItem`, which `AddToCollection` looks up by type. A new
 * type therefore needs a field of the same name there.
 */
type SavedType = 'dish' | 'product' | 'brand' | 'restaurant';

/** A thing that can be saved to a list, under the key of its type. */
interface SavedItem {
  dish?: Known<DishRecord>;
  product?: Known<ProductRecord>;
  brand?: Known<BrandRecord>;
  restaurant?: Known<RestaurantRecord>;
  /**
   * Has to name the field that is filled: { type: 'brand', brand: { _id: 'b1' } } gives the screen
   * id "b1". Without a type, `getId` looks at `dish`, finds nothing here and returns undefined.
   */
  type?: SavedType;
}

/** The analytics name of the screen that led to this one. */
interface From {
  previousScreen?: string;
}

/**
 * The three report screens share this shape, so one can hand its subject to the next unchanged.
 * `item` is unknown and must be narrowed before use.
 */
interface ReportSubject {
  item?: unknown;
  type?: string;
  viewer?: Known<UserRecord>;
}

/**
 * Unlike the params around it, an entry of this list is complete: its fields are required.
 */
interface PickedInterest {
  explore: { sectionKey: string; searchTerm: string; priority: number };
  order: number;
  normalizedName: string;
}

/**
 * Written out for a screen without params, so that the screen is still a key here and thus part of
 * `ScreenName`.
 */
type None = undefined;

/** The params of every screen. Any of them may be missing, since links, push messages and reloads open screens too. */
export interface ScreenParams {
  // Root stack
  SignUpIntro: None;
  UpdateToReview: None;
  /**
   * `navigateToAuth` opens this for any `authType` but "signup", which leads to `SignUpSingleAuth`
   * with only `fromIntro`.
   */
  AuthContainer: { authType?: string; screen?: string; engagement_action?: string; username?: string };
  ForgotPasswordModal: None;
  WebViewContainer: { uri?: string; screen?: string };

  // Signing up
  SignUpSingleAuth: { fromIntro?: boolean; auth?: string };
  LogIn: { email?: string };
  SignUpFormNew: { email?: string; uid?: string; providerId?: string };
  Onboarding: None;
  OnboardingTags: {
    selectedInterests?: string[];
    exploreInterests?: PickedInterest[];
    uniqueTags?: string[];
    selectedUniqueTags?: string[];
  };

  // Homes of the tabs
  Feed: None;
  Map: None;
  /**
   * The old name `Dining` leads here too, without params.
   */
  Explore: { sectionKey?: string; searchTerm?: string };
  Marketplace: From & { category?: string; showInterestSubmittedToast?: boolean };
  Challenge: { openTodaysDiaryEntry?: boolean };

  // Own screens of some stacks
  Activity: None;
  ReviewReward: From & { review?: Known<ReviewRecord> };
  /**
   * In the feed stack `type` is the screen's id, so two types get two screens there. The
   * marketplace and post stacks register the screen without an id.
   */
  CreatePost: { type?: string };
  CreateListingComingSoon: None;
  Cuisines: {
    cuisines?: CategoryRecord[];
    /**
     * A function can't be written into an address, so a screen opened from a link has to work
     * without this callback.
     */
    updateCuisines?: (cuisines: CategoryRecord[]) => void;
    from?: string;
    customHandleBack?: () => void;
  };
  Optionals: {
    name?: string;
    categories?: unknown;
    language?: string;
    /** Resolves to whether the form can be closed. */
    submitOptionals?: (answers: { price?: string; tags?: string[]; type?: number }) => Promise<boolean>;
    entity_type?: string;
    entity_id?: string;
  };
  AddToCollection: SavedItem & { screen?: string };
  /**
   * The record is under `item` whatever its type, unlike in `AddToCollection`, and `getId` reads
   * it from there.
   */
  CreateNewCollection: From & { item?: SavedItem[SavedType]; type?: SavedType };
  EditReviewModal: None;

  // Media
  AddPhotos: { entityType?: string; screen?: string; nextScreen?: string; hideTabBar?: boolean };
  CameraImages: { entityType?: string; screen?: string; selectedAlbum?: unknown; language?: string };

  // Entity pages and their lists
  Article: From & { article?: Known<ArticleRecord> };
  /**
   * The id is the record's `_id`, else `id`, else `slugId` as text: { slugId: 12 } gives "12". A
   * null brand gives an empty text, while a missing one gives undefined, which matches no
   * particular brand.
   */
  Brand: From & { brand?: Known<BrandRecord> };
  Collection: From & { collection?: Known<CollectionRecord>; isViewer?: boolean };
  /**
   * Only `username` makes the id. Opened with just a `userId`, the screen has none, and `navigate`
   * may return to another user's open list.
   */
  Collections: From & { username?: string; userId?: string; isViewer?: boolean };
  Comments: {
    item?: Known<ReviewRecord> | Known<ArticleRecord>;
    type?: 'review' | 'article';
    screen?: string;
    index?: number;
    feedType?: string;
    sourceScreen?: string;
    /** The comment to answer. */
    responseTo?: CommentRecord;
  };
  Dish: From & { dish?: Known<DishRecord> };
  Followers: { userID?: string; title?: string; screen?: string };
  WhereToBuy: { productName?: string; slugId?: string | number };
  Following: {
    userID?: string;
    screen?: string;
    userFollowedBrands?: string[];
    userFollowedCollections?: string[];
    userFollowedRestaurants?: string[];
    isUserViewer?: boolean;
  };
  LikedBy: From & {
    users?: unknown[];
    screen?: string;
    entity?: unknown;
    entityType?: string;
    entityId?: string;
    followedByScreen?: boolean;
  };
  /**
   * Single entries can be null as well, not only the list missing.
   */
  MultipleLocations: From & { restaurants?: Known<RestaurantRecord>[]; header?: string };
  Product: From & { product?: Known<ProductRecord> };
  RedemptionHistory: From & { user?: Known<UserRecord>; username?: string; isUserViewer?: boolean };
  RemoveFromCollection: From & SavedItem;
  Report: From & ReportSubject;
  ReportDetails: ReportSubject & { reportReason?: string };
  ReportDone: ReportSubject;
  Restaurant: From & { restaurant?: Known<RestaurantRecord> };
  Retailers: { productId?: string; hasPurchaseLink?: boolean };
  Review: From & { review?: Known<ReviewRecord> };
  /**
   * `tag` is the id of the screen; `hashtagID` plays no part in telling two of them apart.
   */
  Tags: From & { tag?: string; hashtagID?: string };

  // Direct messages
  Chat: From & { channelId?: string; threadId?: string; sellerId?: string; sellerName?: string };
  Conversations: None;

  // Posting
  GeneralPostFormModal: None;
  SalesPostFormModal: { isDonation?: boolean };
  Step0TypeOrOnboarding: None;
  Step1SelectSource: None;
  Step2SelectItem: None;
  NewDishModal: None;
  AddRestaurantModal: None;
  NewProductModal: None;
  NewBrandModal: { query?: string };
  ReviewHub: { returnToPreviousScreen?: boolean };
  SustainabilityInformation: { type?: string; screen?: string };
  RestaurantOptionals: None;
  BrandOptionals: None;

  // Profile and settings
  Profile: From & { username?: string; userId?: string; selectedIdentity?: string };
  /**
   * The inner `params` is a param of this screen, and once present it must have its `screen`.
   */
  ChooseIdentity: { username?: string; params?: { screen: string } };
  AboutUs: None;
  ChangeLanguage: None;
  ChangeCurrency: None;
  ChangePassword: None;
  BlockedMembers: None;
  DeleteAccount: None;
  DeleteAccountDetails: None;
  DeleteAccountConfirmation: { deleteReason?: string; reasonText?: string };
  EditCollection: { collectionID?: string };
  EditStoreForm: { userId?: string };
  EditProfile: None;
  EditProfileField: { type?: string };
  Identity: None;
  LikedItemsGrid: { likedArticles?: string[]; likedCollections?: string[] };
  FeedbackModal: None;
  ManageCollection: { collectionID?: string };
  Poked: { poked?: string[]; restaurants?: string[]; brands?: string[] };
  GiveToPartners: None;
  Settings: None;
  StoreFront: { username?: string; userId?: string };
}

/**
 * A stack can't register a name that is missing above. The reverse compiles: a screen listed above
 * that no stack has is just left out of `RouteParams`.
 */
export type ScreenName = keyof ScreenParams;
