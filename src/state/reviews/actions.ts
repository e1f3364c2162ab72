/*
 * Declares the actions that the review reducers handle, as types alone, without any code that
 * runs. Typed pairs action types with their payload, the groups collect these pairs by subject,
 * and ReviewsAction joins the groups into one union. Because type tells the members of that union
 * apart, a case in a reducer's switch sees just the payload of its own action types.
 */
import type { DishRecord } from '../records/dish';
import type { ProductRecord } from '../records/product';
import type { ReviewRecord } from '../records/review';
import type { ReviewEntry } from './all';
import type { FieldChange } from './drafts';
import type { ImageChoice, MediaRemoval, UploadEnd, UploadProgress, UploadStart } from './media';

/** One action for each of the types, all with the same payload. */
type Typed<Type extends string, Payload = object> = Type extends string ? { type: Type } & Payload : never;

/**
 * Whose id this is depends on the action: in RECEIVED_REVIEW it is the review's, but in
 * RECEIVED_REVIEWS_DISH_MORE it is the dish's, and the reviews in data have ids of their own.
 */
type WithId = { _id: string };
/**
 * The page may be empty. The reducer all then returns its table unchanged, and otherwise it stores
 * each record under the record's own id.
 */
type Page = { data: ReviewRecord[] };
/**
 * Requests, failures and pages of a user's list all carry both fields, so lists of the same user
 * with different reviewTypes can be told apart.
 */
type UserList = WithId & { reviewTypes: string };
/** `pageLength`: how many records the server sent, if the app has removed some from the page. */
type UserPage = UserList & Page & { pageLength?: number };
/**
 * Both ids are needed because comments are stored inside their review: the reducer all looks up
 * the review first and then the comment in it, and changes nothing if either is unknown.
 */
type OnComment = { reviewID: string; commentID: string };
/**
 * For UPLOADED_LISTING, the country feed compares countryFeedCode with the country of
 * createdReview to decide whether the new listing appears there.
 */
type Created = { createdReview: ReviewRecord; countryFeedCode?: string };

/**
 * Typed distributes over its first argument, so 'LIKING_REVIEW' | 'UNLIKING_REVIEW' gives two
 * members of the union and not one member with two possible types. Likes of a review need no
 * viewerID, because the entry stores only a flag for the current viewer and a number, while a
 * comment stores a list of ids. In UPDATED_REVIEWS, an object is merged into the known review, but
 * null or a missing value marks the review as deleted.
 */
type ReviewAction =
  | Typed<'FETCHING_REVIEW' | 'ERROR_FETCHING_REVIEW', WithId>
  | Typed<'RECEIVED_REVIEW', WithId & { data: ReviewRecord }>
  | Typed<'UPDATED_REVIEWS', WithId & { value?: ReviewEntry | null }>
  | Typed<'LIKING_REVIEW' | 'UNLIKING_REVIEW' | 'DELETING_REVIEW' | 'ERROR_DELETING_REVIEW', { reviewID: string }>
  | Typed<'DELETED_REVIEW', { reviewID: string; viewerID: string; reviewType: string }>
  | Typed<'LIKING_REVIEW_COMMENT' | 'UNLIKING_REVIEW_COMMENT', OnComment & { viewerID: string }>
  | Typed<'DELETING_COMMENT' | 'UNDELETING_COMMENT', OnComment>
  | Typed<'POST_REVIEW_COMPLETE', WithId & { data: ReviewRecord; countryFeedCode?: string }>
  | Typed<'UPLOAD_REVIEW_COMPLETE', { data: ReviewRecord }>
  | Typed<'UPDATE_LISTING_POST_STATUS', { review: ReviewEntry & { _id: string } }>;

/** `isOtherCountry`: the country feed showed another country until now. */
type OfFeed = { isOtherCountry?: boolean };

/**
 * INITIAL stands for a first page and OLDER for the next one. All requests and failures share one
 * payload, so isOtherCountry is allowed on each of them, but the country reducer reads it only
 * when a first page is requested, to empty the feed at once. That reducer likewise uses omitted
 * for the first page alone.
 */
type FeedAction =
  | Typed<
      | 'FETCHING_REVIEWS_FEED_INITIAL'
      | 'ERROR_FETCHING_REVIEWS_FEED_INITIAL'
      | 'FETCHING_REVIEWS_FEED_OLDER'
      | 'ERROR_FETCHING_REVIEWS_FEED_OLDER'
      | 'FETCHING_REVIEWS_COUNTRY_INITIAL'
      | 'ERROR_FETCHING_REVIEWS_COUNTRY_INITIAL'
      | 'FETCHING_REVIEWS_COUNTRY_OLDER'
      | 'ERROR_FETCHING_REVIEWS_COUNTRY_OLDER'
      | 'FETCHING_REVIEWS_PERSONALISED_FEED_INITIAL'
      | 'ERROR_FETCHING_REVIEWS_PERSONALISED_FEED_INITIAL'
      | 'FETCHING_REVIEWS_PERSONALISED_FEED_OLDER'
      | 'ERROR_FETCHING_REVIEWS_PERSONALISED_FEED_OLDER',
      OfFeed
    >
  | Typed<
      | 'RECEIVED_REVIEWS_FEED_INITIAL'
      | 'RECEIVED_REVIEWS_FEED_OLDER'
      | 'RECEIVED_REVIEWS_COUNTRY_INITIAL'
      | 'RECEIVED_REVIEWS_COUNTRY_OLDER',
      Page & { omitted?: string }
    >
  | Typed<
      'RECEIVED_REVIEWS_PERSONALISED_FEED_INITIAL' | 'RECEIVED_REVIEWS_PERSONALISED_FEED_OLDER',
      Page & { isRefresh?: boolean }
    >
  | Typed<
      | 'CLEAR_FOLLOWING_FEED_NEWLY_POSTED_REVIEWS'
      | 'CLEAR_COUNTRY_FEED_NEWLY_POSTED_REVIEWS'
      | 'CLEAR_FOLLOWING_PERSONALISED_FEED_NEWLY_POSTED_REVIEWS'
    >
  | Typed<'CHANGE_FEED_CATEGORY', { category: string }>
  | Typed<'TOGGLE_FEED_SHOW_COUNTRY', { value: boolean }>;

/**
 * Dishes, products and tags load a first page and then more, a user's list can also grow at its
 * newer end, and a restaurant has a single request without further pages. The reviews in these
 * pages also go into the table of the reducer all. RECEIVED_REVIEWS_TAGS_SEARCH is different: it
 * brings only a total, so that table ignores it.
 */
type ListAction =
  | Typed<
      | 'FETCHING_REVIEWS_DISH_INITIAL'
      | 'ERROR_FETCHING_REVIEWS_DISH_INITIAL'
      | 'FETCHING_REVIEWS_DISH_MORE'
      | 'ERROR_FETCHING_REVIEWS_DISH_MORE'
      | 'FETCHING_REVIEWS_PRODUCT_INITIAL'
      | 'ERROR_FETCHING_REVIEWS_PRODUCT_INITIAL'
      | 'FETCHING_REVIEWS_PRODUCT_MORE'
      | 'ERROR_FETCHING_REVIEWS_PRODUCT_MORE'
      | 'FETCHING_REVIEWS_TAGS_INITIAL'
      | 'ERROR_FETCHING_REVIEWS_TAGS_INITIAL'
      | 'FETCHING_REVIEWS_TAGS_MORE'
      | 'ERROR_FETCHING_REVIEWS_TAGS_MORE',
      WithId
    >
  | Typed<
      | 'RECEIVED_REVIEWS_DISH_INITIAL'
      | 'RECEIVED_REVIEWS_DISH_MORE'
      | 'RECEIVED_REVIEWS_PRODUCT_INITIAL'
      | 'RECEIVED_REVIEWS_PRODUCT_MORE'
      | 'RECEIVED_REVIEWS_TAGS_INITIAL'
      | 'RECEIVED_REVIEWS_TAGS_MORE',
      WithId & Page
    >
  | Typed<'FETCHING_REVIEWS_RESTAURANT' | 'ERROR_FETCHING_REVIEWS_RESTAURANT', WithId>
  | Typed<'RECEIVED_REVIEWS_RESTAURANT', WithId & Page>
  | Typed<
      | 'FETCHING_REVIEWS_USER_INITIAL'
      | 'ERROR_FETCHING_REVIEWS_USER_INITIAL'
      | 'FETCHING_REVIEWS_USER_NEWER'
      | 'ERROR_FETCHING_REVIEWS_USER_NEWER'
      | 'FETCHING_REVIEWS_USER_OLDER'
      | 'ERROR_FETCHING_REVIEWS_USER_OLDER',
      UserList
    >
  | Typed<'RECEIVED_REVIEWS_USER_INITIAL' | 'RECEIVED_REVIEWS_USER_NEWER' | 'RECEIVED_REVIEWS_USER_OLDER', UserPage>
  | Typed<'FETCHING_REVIEWS_TAGS_SEARCH' | 'ERROR_FETCHING_REVIEWS_TAGS_SEARCH', { tag?: string }>
  | Typed<'RECEIVED_REVIEWS_TAGS_SEARCH', { data: { total: number } }>
  | Typed<'SEARCH_FOCUS', { value: boolean }>;

/** The review, the general post and the listing have action types of their own for the same steps. */
type MediaAction =
  | Typed<
      'UPLOADING_SINGLE_PHOTO' | 'UPLOADING_SINGLE_PHOTO_GENERAL_POST' | 'UPLOADING_SINGLE_PHOTO_LISTING',
      UploadStart
    >
  | Typed<
      | 'UPDATE_UPLOAD_PROGRESS_SINGLE_PHOTO'
      | 'UPDATE_UPLOAD_PROGRESS_SINGLE_PHOTO_GENERAL_POST'
      | 'UPDATE_UPLOAD_PROGRESS_SINGLE_PHOTO_LISTING',
      UploadProgress
    >
  | Typed<'UPLOADED_SINGLE_PHOTO' | 'UPLOADED_SINGLE_PHOTO_GENERAL_POST' | 'UPLOADED_SINGLE_PHOTO_LISTING', UploadEnd>
  | Typed<'REMOVE_SINGLE_MEDIA' | 'REMOVE_SINGLE_MEDIA_GENERAL_POST' | 'REMOVE_SINGLE_MEDIA_LISTING', MediaRemoval>
  | Typed<
      'UPDATE_POST_IMAGES' | 'UPDATE_EDIT_IMAGES' | 'UPDATE_GENERAL_POST_IMAGES' | 'UPDATE_LISTING_IMAGES',
      ImageChoice
    >
  | Typed<'COMPRESSING_VIDEO', { tempID: number; progress: number; originalFilePath?: string }>
  | Typed<'COMPRESSED_VIDEO', { progress: number; compressedFilePath: string }>
  | Typed<'RESET_COMPRESS_VIDEO'>;

/**
 * In a field change, category names the field of the draft and value is its new content. The
 * UPLOADED types bring the created record, whose id lets a draft recognise its own
 * POST_REVIEW_COMPLETE later. Types without a second argument to Typed have no payload of their
 * own.
 */
type DraftAction =
  | Typed<'UPDATE_POST_FIELD' | 'UPDATE_EDIT_FIELD' | 'UPDATE_GENERAL_POST_FIELD' | 'UPDATE_LISTING_FIELD', FieldChange>
  | Typed<'UPDATE_BRAND_PROVIDED_INFO_FIELD' | 'UPDATE_RESTAURANT_PROVIDED_INFO_FIELD', FieldChange>
  | Typed<'PREPARE_REVIEW_FLOW_FOR_DISH_REVIEW', { dish: Partial<DishRecord> }>
  | Typed<'PREPARE_REVIEW_FLOW_FOR_PRODUCT_REVIEW', { product: Partial<ProductRecord> }>
  | Typed<'INITIALIZE_PLACEHOLDER_REVIEW', { placeholderReview: string }>
  | Typed<'EDIT_REVIEW' | 'EDIT_GENERAL_POST' | 'EDIT_LISTING', { review: Partial<ReviewRecord> }>
  | Typed<'UPLOADED_REVIEW' | 'UPLOADED_REVIEW_GENERAL_POST' | 'UPLOADED_LISTING', Created>
  | Typed<'POST_PHOTO_UPLOADED' | 'EDIT_REVIEW_COMPLETE' | 'CANCEL_EDIT_REVIEW'>
  | Typed<'CLEAR_POST_STATE' | 'CLEAR_GENERAL_POST' | 'CLEAR_LISTING'>;

/** Actions of other domains to which reviews react as well. */
type MemberAction =
  | Typed<'LOG_OUT'>
  | Typed<'UPLOADED_AVATAR', { viewerID: string; avatar: string }>
  | Typed<'UPDATED_USERNAME', { _id: string; oldUsername: string; newUsername: string }>;

/** The store editor uses the actions of listings, marked for a draft of its own. */
type ForDraft = { draft?: 'storePhotos' };

/**
 * The mark is added to media and draft actions alone. An action of a listing without it belongs to
 * the listing's own draft, so whoever sends one from the store editor must set draft, or the
 * change lands in the wrong place.
 */
export type ReviewsAction =
  ReviewAction | FeedAction | ListAction | ((MediaAction | DraftAction) & ForDraft) | MemberAction;
