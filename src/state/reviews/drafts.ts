import type { LibraryItem } from '@/platform/photoLibrary.types';

import type { ReviewRecord } from '../records/review';
import { noTag, type TypedTag } from '../typedTag';
import type { DraftImage, MediaDraft } from './media';

/** What the drafts of all kinds of post have in common. */
export interface PostDraft extends Required<MediaDraft>, TypedTag {
  /** Changes when another draft takes the place of this one. */
  draftId: number;
  text: string;
  /** The chosen entries of the phone's photo library, in the order of choice. */
  imagesNodes: LibraryItem[];
  cameraPhoto: DraftImage | null;
  /** Messages by field. */
  errors: Record<string, unknown>;
  /** The post is being sent. */
  loading: boolean;
  uploading: boolean;
}

export const emptyDraft: PostDraft = {
  draftId: 0,
  text: '',
  images: [],
  uploadingImages: {},
  uploadedImages: {},
  imagesNodes: [],
  cameraPhoto: null,
  errors: {},
  loading: false,
  uploading: false,
  ...noTag,
};

let newest = 0;

/**
 * Starts a draft with a new number, which tells late results that their draft is gone. The number follows the clock:
 * unsent drafts outlive the app, and none may share its number with a later one.
 */
export function newDraft<Draft extends PostDraft>(first: Draft): Draft {
  newest = Math.max(newest + 1, Date.now());
  return { ...first, draftId: newest };
}

/** An edited post as it was when its form opened. Only what differs from that was changed. */
export interface Originals {
  originalText?: string;
  originalAnnotatedText?: string;
  originalImages?: DraftImage[];
  /** Fields that a failed save has sent. It may still arrive, so they are sent again even with their old value. */
  touched?: string[];
}

export const originalsOf = ({ text = '', annotatedText, images = [] }: Partial<ReviewRecord>): Originals => ({
  originalText: text,
  originalAnnotatedText: annotatedText,
  originalImages: [...images],
});

export interface FieldChange {
  category: string;
  value: unknown;
}

/** Changes a field, and removes the error messages, which may no longer be true. */
export const withField = <Draft extends object>(draft: Draft, { category, value }: FieldChange): Draft => ({
  ...draft,
  errors: {},
  [category]: value,
});

/** Merges the created post into its draft. Its photos are no longer uploads. */
export const withCreated = <Draft extends PostDraft>(draft: Draft, created: object): Draft => ({
  ...draft,
  ...created,
  loading: false,
  uploadedImages: {},
  uploadingImages: {},
});

/** Whether this draft is that of the post. Posting goes on in the background, and the next post may have been begun. */
export const isDraftOf = ({ _id }: { _id?: string }, post: { _id: string }): boolean => _id === post._id;
