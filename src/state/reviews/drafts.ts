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
 * Starts a draft with a new number. If an upload or a save ends late, its old number shows that its draft is gone. The
 * number follows the clock: unsent drafts survive a restart of the app, and no later one may get the same number.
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
  /** The fields in a failed save. It may still be carried out, so they are sent again, even with their old values. */
  touched?: string[];
}

export const originalFieldsOf = ({ text = '', annotatedText, images = [] }: Partial<ReviewRecord>): Originals => ({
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

/** Merges the created post into its draft. The photos now belong to the post, and no longer count as uploads. */
export const withCreated = <Draft extends PostDraft>(draft: Draft, created: object): Draft => ({
  ...draft,
  ...created,
  loading: false,
  uploadedImages: {},
  uploadingImages: {},
});

/** Whether a draft still holds the post that was sent: while it was on its way, the next one may have been begun. */
export const isDraftOf = ({ _id }: { _id?: string }, post: { _id: string }): boolean => _id === post._id;
