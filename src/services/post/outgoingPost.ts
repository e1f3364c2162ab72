import { ReviewType } from '@/app/constants/reviewType';
import type { BrandRecord } from '@/state/records/brand';
import type { DishRecord } from '@/state/records/dish';
import type { ImageRecord } from '@/state/records/image';
import type { ProductRecord } from '@/state/records/product';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { LinkPreviewRecord, ReviewRating, ReviewRecord, TaggedEntity } from '@/state/records/review';
import type { Originals } from '@/state/reviews/drafts';
import type { MediaDraft, UploadedImage } from '@/state/reviews/media';
import type { ListingContent } from '@/state/reviews/salesPost';

/** A post of any kind that is being written or sent: the fields of its draft. */
export interface OutgoingPost extends MediaDraft, Originals {
  /** Absent until the post is on the server. */
  _id?: string;
  /** The number of the draft that holds the post. */
  draftId?: number;
  /** Set when the post was resumed: it keeps the key that it has in `unsent`. */
  key?: string;
  /** One of `ReviewType`. */
  type?: string;
  text?: string;
  annotatedText?: string;
  taggedEntities?: TaggedEntity[];
  rating?: ReviewRating;
  sustainabilityLabels?: string[];
  /** A dish that the member has just added has no `_id` yet. The same goes for a brand or a product. */
  dish?: Partial<DishRecord> | null;
  restaurant?: Partial<RestaurantRecord> | null;
  brand?: Partial<BrandRecord> | null;
  product?: Partial<ProductRecord> | null;
  linkPreview?: Partial<LinkPreviewRecord>;
  /** The post that this one reposts. */
  review?: { _id?: string };
  /** The name of the country that it is posted in. */
  country?: string;
  sales?: ListingContent['sales'];
  /** The key of the route on which a general post or a listing is written. */
  form?: string;
  /** Written by a visitor, who has to log in before it can be posted. */
  isVisitors?: boolean;
  errors?: Record<string, unknown>;
  /** A listing that asks for donations. */
  isDonation?: boolean;
  loading?: boolean;
  uploading?: boolean;
  /** Of an edited post: further values from before the edit, beside those in `Originals`. */
  original?: Partial<ListingContent> & { rating?: ReviewRating };
}

/** A post that is on the server. */
export type PostedPost = OutgoingPost & { _id: string };

export const isOnServer = (post: OutgoingPost): post is PostedPost => post._id !== undefined;

/** The drafts, each with its own form: for a new review, a general post, a listing, and an edited review. */
export type DraftName = 'post' | 'general' | 'sales' | 'edit';

/** The draft in which a new post of this type is written. */
export const newDraftNameOf = ({ type }: { type?: string }): 'post' | 'general' | 'sales' =>
  type === ReviewType.General || type === ReviewType.Sales ? type : 'post';

export const isReview = ({ type }: { type?: string }): boolean => newDraftNameOf({ type }) === 'post';

/** The draft in which a post is written or edited. Only reviews have a separate draft for edits. */
export const draftNameOf = (post: OutgoingPost): DraftName =>
  post._id && isReview(post) ? 'edit' : newDraftNameOf(post);

/**
 * The uploaded photos and videos of the post itself, in the order in which their uploads began. `uploadedImages` may
 * hold others: a new review and an edited one get each other's uploads.
 */
export const uploadsOf = ({ images = [], uploadedImages = {} }: OutgoingPost): UploadedImage[] =>
  images
    .flatMap(({ _id, tempID }) => (!_id && uploadedImages[tempID ?? '']) || [])
    .sort((a, b) => (a.timestamp ?? 0) - (b.timestamp ?? 0));

/** The photos that were on the server before this draft. */
export const storedImages = ({ images = [] }: OutgoingPost): ImageRecord[] =>
  images.filter((image): image is ImageRecord => Boolean(image._id));

/** Fields that are only needed in the draft. */
const formFields = new Set([
  ...['draftId', 'key', 'currentStep', 'platform', 'errors', 'loading', 'uploading', 'links', 'form', 'isVisitors'],
  ...['imagesNodes', 'cameraPhoto', 'uploadingImages', 'uploadedImages', 'compressVideo', 'photosUploaded'],
  ...['originalText', 'originalAnnotatedText', 'originalImages', 'original', 'touched'],
  ...['optionals', 'providedInfo', 'placeholderReview', 'isDonation', 'tagType', 'tagText', 'tagIndex'],
]);

/** The fields of a post that an edit may change. */
const editedFields = [
  ...(['text', 'annotatedText', 'taggedEntities', 'hashtags', 'images', 'linkPreview'] as const),
  ...(['rating', 'overall', 'sustainabilityLabels', 'sales'] as const),
];

type EditedFields = Pick<Partial<ReviewRecord>, (typeof editedFields)[number]>;

/** Absent fields are included as undefined, so that merging this into a record clears them. */
export const editedFieldsOf = (post: EditedFields): EditedFields =>
  Object.fromEntries(editedFields.map((field) => [field, post[field]]));

/** The post as the feeds show it. */
export const recordOf = (post: PostedPost): ReviewRecord =>
  Object.fromEntries(
    Object.entries(post).filter(([field, value]) => value != null && !formFields.has(field)),
  ) as unknown as ReviewRecord;
