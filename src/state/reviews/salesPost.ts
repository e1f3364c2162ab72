import { dinero, type Dinero } from 'dinero.js';
import { SGD } from 'dinero.js/currencies';

import { device } from '@/platform/device';

import { LOG_OUT } from '../auth/actionTypes';
import type { DeliveryOption, Price } from '../records/marketplace';
import type { LinkPreviewRecord, ReviewRecord, SalesDetails } from '../records/review';
import type { ReviewsAction } from './actions';
import * as types from './actionTypes';
import {
  emptyDraft,
  isDraftOf,
  newDraft,
  type Originals,
  originalFieldsOf,
  type PostDraft,
  withCreated,
  withField,
} from './drafts';
import * as media from './media';

/** How many pieces one order can hold. */
export const LISTING_MAX_QUANTITY = 10;

/** Used where a listing has no delivery option, or none at the chosen position. */
export const emptyDeliveryOption: DeliveryOption = {
  title: 'No delivery option',
  order: 0,
  price: { amount: '0', currency: 'SGD' },
  checked: false,
};

/** The part of a listing that its seller writes. */
export interface ListingContent {
  text: string;
  sustainabilityLabels?: string[];
  /** The price is exact money, and zero, until the member has typed something. From then on it is a `Price`. */
  sales: Partial<Omit<SalesDetails, 'price'>> & { price?: Dinero<number> | Price };
}

/** The marketplace listing being written or, when it has an `_id`, edited. */
export interface SalesPostDraft extends PostDraft, ListingContent, Originals {
  _id?: string;
  currentStep: string;
  type: string;
  /** A campaign of a partner, to which buyers give what they like. */
  isDonation?: boolean;
  /** The listing as the form first showed it. Whatever differs from it has not been saved. */
  original?: ListingContent;
  /** The key of the route with the form, since several forms can be open. */
  form?: string;
  platform: string;
  /** The text with its mentions, until the text of an edited listing is changed: new texts have no mentions. */
  annotatedText?: string;
  links: string[];
  linkPreview: Partial<LinkPreviewRecord>;
  /** What the member tells after posting. */
  providedInfo?: Record<string, unknown>;
}

export const defaultSalesPostState: SalesPostDraft = {
  ...emptyDraft,
  currentStep: 'salesPost',
  type: '',
  sales: { price: dinero({ amount: 0, currency: SGD }), impact: { percentage: 0.1 } },
  platform: device.os,
  links: [],
  linkPreview: {},
};

/** Whether there is something to lose. Photos of a new listing do not count: they are quickly chosen again. */
export function hasChanges({
  _id,
  text,
  sustainabilityLabels,
  sales,
  original,
  images,
  originalImages = [],
  touched = [],
}: SalesPostDraft): boolean {
  const content: ListingContent = { text, sustainabilityLabels, sales };
  if (touched.length > 0 || (original && JSON.stringify(content) !== JSON.stringify(original))) return true;
  return _id !== undefined && JSON.stringify(images) !== JSON.stringify(originalImages);
}

function edited(draft: SalesPostDraft, review: Partial<ReviewRecord>): SalesPostDraft {
  const { _id, text = '', annotatedText, type = '', images = [], linkPreview = {} } = review;
  const { sustainabilityLabels, sales } = review;
  const isDonation = sales?.price?.amount === '0';
  return {
    ...draft,
    _id,
    text,
    annotatedText,
    type,
    images,
    linkPreview,
    sustainabilityLabels,
    sales: { ...sales },
    isDonation,
    ...originalFieldsOf(review),
    original: { text, sustainabilityLabels, sales: { ...sales } },
  };
}

function listing(state: SalesPostDraft, action: ReviewsAction): SalesPostDraft {
  switch (action.type) {
    case types.EDIT_LISTING:
      return edited(newDraft(defaultSalesPostState), action.review);
    case types.UPDATE_LISTING_FIELD:
      return withField(state, action);

    case types.UPDATE_LISTING_IMAGES:
      return media.imagesChosen(state, action);
    case types.UPLOADING_SINGLE_PHOTO_LISTING:
      return media.uploadStarted(state, action);
    case types.UPDATE_UPLOAD_PROGRESS_SINGLE_PHOTO_LISTING:
      return media.uploadProgressed(state, action);
    case types.UPLOADED_SINGLE_PHOTO_LISTING:
      return media.uploadEnded(state, action);
    case types.REMOVE_SINGLE_MEDIA_LISTING:
      return media.mediaRemoved(state, action);

    case types.UPLOADED_LISTING:
      return { ...withCreated(state, action.createdReview), providedInfo: { ...state.providedInfo } };
    case types.POST_REVIEW_COMPLETE:
      return isDraftOf(state, action.data) ? newDraft(defaultSalesPostState) : state;
    case types.CLEAR_LISTING:
      return newDraft(defaultSalesPostState);
    case LOG_OUT:
      // A log-out ends the request that sends the listing.
      return { ...media.withoutPending(state), loading: false };
    default:
      return state;
  }
}

const isOfStoreEditor = (action: ReviewsAction): boolean => 'draft' in action && action.draft === 'storePhotos';

/** The draft in the listing form. It outlives a log-out. */
export const salesPost = (state = newDraft(defaultSalesPostState), action: ReviewsAction): SalesPostDraft =>
  isOfStoreEditor(action) ? state : listing(state, action);

/**
 * The photos of the store editor. The editor sends the same actions as the listing form, but marks them with
 * `draft: 'storePhotos'`, so that neither changes the other's photos.
 */
export const storePhotos = (state = newDraft(defaultSalesPostState), action: ReviewsAction): SalesPostDraft =>
  isOfStoreEditor(action) || action.type === LOG_OUT ? listing(state, action) : state;
