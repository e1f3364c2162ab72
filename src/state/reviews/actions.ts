import type { DishRecord } from '../records/dish';
import type { ProductRecord } from '../records/product';
import type { ReviewRecord } from '../records/review';
import type { ReviewEntry } from './all';
import type { FieldChange } from './drafts';
import type { ImageChoice, MediaRemoval, UploadEnd, UploadProgress, UploadStart } from './media';

/** One action for each of the types, all with the same payload. */
type Typed<Type extends string, Payload = object> = Type extends string ? { type: Type } & Payload : never;

type FetchStatus = 'FETCHING' | 'ERROR_FETCHING';
type WithId = { _id: string };
type Page = { data: ReviewRecord[] };
type UserList = WithId & { reviewTypes: string };
/** `pageLength`: how many records the server sent, when the app has taken out some. */
type UserPage = UserList & Page & { pageLength?: number };
type OnComment = { reviewID: string; commentID: string };
type Created = { createdReview: ReviewRecord; countryFeedCode?: string };

type ReviewAction =
  | Typed<`${FetchStatus}_REVIEW`, WithId>
  | Typed<'RECEIVED_REVIEW', WithId & { data: ReviewRecord }>
  | Typed<'UPDATED_REVIEWS', WithId & { value?: ReviewEntry | null }>
  | Typed<'LIKING_REVIEW' | 'UNLIKING_REVIEW' | 'DELETING_REVIEW' | 'ERROR_DELETING_REVIEW', { reviewID: string }>
  | Typed<'DELETED_REVIEW', { reviewID: string; viewerID: string; reviewType: string }>
  | Typed<'LIKING_REVIEW_COMMENT' | 'UNLIKING_REVIEW_COMMENT', OnComment & { viewerID: string }>
  | Typed<'DELETING_COMMENT' | 'UNDELETING_COMMENT', OnComment>
  | Typed<'POST_REVIEW_COMPLETE', WithId & { data: ReviewRecord; countryFeedCode?: string }>
  | Typed<'UPLOAD_REVIEW_COMPLETE', { data: ReviewRecord }>
  | Typed<'UPDATE_LISTING_POST_STATUS', { review: ReviewEntry & { _id: string } }>;

/** `isOtherCountry`: the country feed has shown another country until now. */
type OfFeed = { isOtherCountry?: boolean };

type FeedAction =
  | Typed<`${FetchStatus}_REVIEWS_${'FEED' | 'COUNTRY' | 'PERSONALISED_FEED'}_${'INITIAL' | 'OLDER'}`, OfFeed>
  | Typed<`RECEIVED_REVIEWS_${'FEED' | 'COUNTRY'}_${'INITIAL' | 'OLDER'}`, Page & { omitted?: string }>
  | Typed<`RECEIVED_REVIEWS_PERSONALISED_FEED_${'INITIAL' | 'OLDER'}`, Page & { isRefresh?: boolean }>
  | Typed<`CLEAR_${'FOLLOWING' | 'COUNTRY' | 'FOLLOWING_PERSONALISED'}_FEED_NEWLY_POSTED_REVIEWS`>
  | Typed<'CHANGE_FEED_CATEGORY', { category: string }>
  | Typed<'TOGGLE_FEED_SHOW_COUNTRY', { value: boolean }>;

type ListAction =
  | Typed<`${FetchStatus}_REVIEWS_${'DISH' | 'PRODUCT' | 'TAGS'}_${'INITIAL' | 'MORE'}`, WithId>
  | Typed<`RECEIVED_REVIEWS_${'DISH' | 'PRODUCT' | 'TAGS'}_${'INITIAL' | 'MORE'}`, WithId & Page>
  | Typed<`${FetchStatus}_REVIEWS_RESTAURANT`, WithId>
  | Typed<'RECEIVED_REVIEWS_RESTAURANT', WithId & Page>
  | Typed<`${FetchStatus}_REVIEWS_USER_${'INITIAL' | 'NEWER' | 'OLDER'}`, UserList>
  | Typed<`RECEIVED_REVIEWS_USER_${'INITIAL' | 'NEWER' | 'OLDER'}`, UserPage>
  | Typed<`${FetchStatus}_REVIEWS_TAGS_SEARCH`, { tag?: string }>
  | Typed<'RECEIVED_REVIEWS_TAGS_SEARCH', { data: { total: number } }>
  | Typed<'SEARCH_FOCUS', { value: boolean }>;

/** The review, the general post and the listing each have their own names for the same steps. */
type OfAnyDraft<Step extends string> = `${Step}${'' | '_GENERAL_POST' | '_LISTING'}`;

type MediaAction =
  | Typed<OfAnyDraft<'UPLOADING_SINGLE_PHOTO'>, UploadStart>
  | Typed<OfAnyDraft<'UPDATE_UPLOAD_PROGRESS_SINGLE_PHOTO'>, UploadProgress>
  | Typed<OfAnyDraft<'UPLOADED_SINGLE_PHOTO'>, UploadEnd>
  | Typed<OfAnyDraft<'REMOVE_SINGLE_MEDIA'>, MediaRemoval>
  | Typed<`UPDATE_${'POST' | 'EDIT' | 'GENERAL_POST' | 'LISTING'}_IMAGES`, ImageChoice>
  | Typed<'COMPRESSING_VIDEO', { tempID: number; progress: number; originalFilePath?: string }>
  | Typed<'COMPRESSED_VIDEO', { progress: number; compressedFilePath: string }>
  | Typed<'RESET_COMPRESS_VIDEO'>;

type DraftAction =
  | Typed<`UPDATE_${'POST' | 'EDIT' | 'GENERAL_POST' | 'LISTING'}_FIELD`, FieldChange>
  | Typed<`UPDATE_${'BRAND' | 'RESTAURANT'}_PROVIDED_INFO_FIELD`, FieldChange>
  | Typed<'PREPARE_REVIEW_FLOW_FOR_DISH_REVIEW', { dish: Partial<DishRecord> }>
  | Typed<'PREPARE_REVIEW_FLOW_FOR_PRODUCT_REVIEW', { product: Partial<ProductRecord> }>
  | Typed<'INITIALIZE_PLACEHOLDER_REVIEW', { placeholderReview: string }>
  | Typed<`EDIT_${'REVIEW' | 'GENERAL_POST' | 'LISTING'}`, { review: Partial<ReviewRecord> }>
  | Typed<'UPLOADED_REVIEW' | 'UPLOADED_REVIEW_GENERAL_POST' | 'UPLOADED_LISTING', Created>
  | Typed<'POST_PHOTO_UPLOADED' | 'EDIT_REVIEW_COMPLETE' | 'CANCEL_EDIT_REVIEW'>
  | Typed<`CLEAR_${'POST_STATE' | 'GENERAL_POST' | 'LISTING'}`>;

/** Actions of other domains to which reviews react as well. */
type MemberAction =
  | Typed<'LOG_OUT'>
  | Typed<'UPLOADED_AVATAR', { viewerID: string; avatar: string }>
  | Typed<'UPDATED_USERNAME', { _id: string; oldUsername: string; newUsername: string }>;

/** The store editor uses the actions of listings, marked for a draft of its own. */
type ForDraft = { draft?: 'storePhotos' };

export type ReviewsAction =
  ReviewAction | FeedAction | ListAction | ((MediaAction | DraftAction) & ForDraft) | MemberAction;
