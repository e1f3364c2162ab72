import { ReviewType } from '@/app/constants/reviewType';
import type { LibraryItem } from '@/platform/photoLibrary.types';

import type { DraftImage, MediaDraft } from './media';

/** What the drafts of all kinds of post have in common. */
export interface PostDraft extends Required<MediaDraft> {
  text: string;
  /** The chosen entries of the phone's photo library, in the order of choice. */
  imagesNodes: LibraryItem[];
  cameraPhoto: DraftImage | null;
  /** Messages by field. */
  errors: Record<string, unknown>;
  /** The post is being sent. */
  loading: boolean;
  uploading: boolean;
  /** The hashtag or mention being typed: "#" or "@", the word behind it, and which word of the text it is. */
  tagType: string;
  tagText: string;
  tagIndex: number;
}

export const emptyDraft: PostDraft = {
  text: '',
  images: [],
  uploadingImages: {},
  uploadedImages: {},
  imagesNodes: [],
  cameraPhoto: null,
  errors: {},
  loading: false,
  uploading: false,
  tagType: '',
  tagText: '',
  tagIndex: 0,
};

export interface FieldChange {
  category: string;
  value: unknown;
}

/** Whatever is changed in a form, its old messages no longer hold. */
export const withField = <Draft extends object>(draft: Draft, { category, value }: FieldChange): Draft => ({
  ...draft,
  errors: {},
  [category]: value,
});

/** The created post lies over its draft, with the upload maps that it took from there. */
export const withCreated = <Draft extends PostDraft>(draft: Draft, created: object): Draft => ({
  ...draft,
  uploadedImages: {},
  uploadingImages: {},
  ...created,
});

const knownKinds: unknown[] = Object.values(ReviewType);

/**
 * Posting goes on in the background while the next post may have been begun, so only the draft of the
 * posted kind is done with. A post of unknown kind ends all of them.
 */
export const isPosted = (kinds: ReviewType[], post: { type?: string } | undefined): boolean =>
  !knownKinds.includes(post?.type) || (kinds as unknown[]).includes(post?.type);
