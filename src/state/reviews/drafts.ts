import type { LibraryItem } from '@/platform/photoLibrary.types';

import type { ReviewRecord } from '../records/review';
import { noTag, type TypedTag } from '../typedTag';
import type { DraftImage, MediaDraft } from './media';

/** What the drafts of all kinds of post have in common. */
export interface PostDraft extends Required<MediaDraft>, TypedTag {
  /** Another number tells that another draft has taken the place of the one before. */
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
 * Drafts that could not be posted outlive the app, and no later one may have their number. What is done late for a former
 * draft finds by it that it has gone.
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
  /** What a save has tried to change. It may arrive late, so that it is changed also when it is there again as it was. */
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

/** Whatever is changed in a form, its old messages no longer hold. */
export const withField = <Draft extends object>(draft: Draft, { category, value }: FieldChange): Draft => ({
  ...draft,
  errors: {},
  [category]: value,
});

/** The created post lies over its draft. Its photos are no uploads any more. */
export const withCreated = <Draft extends PostDraft>(draft: Draft, created: object): Draft => ({
  ...draft,
  ...created,
  loading: false,
  uploadedImages: {},
  uploadingImages: {},
});

/** Posting goes on in the background while the next post may have been begun: only its own draft is done with. */
export const isPosted = ({ _id }: { _id?: string }, post: { _id: string }): boolean => _id === post._id;
