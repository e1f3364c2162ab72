/*
 * Holds the one general post being written or edited, from the empty form to the finished upload.
 * Field, photo and video actions change the draft step by step; `UPLOADED_GENERAL_POST` merges in
 * what the server created, and `POST_REVIEW_COMPLETE` clears the draft if it still has the `_id`
 * of that post. Each fresh start goes through `newDraft`, so that late results of an earlier draft
 * can be told apart by `draftId`.
 */
import { getValidLinks } from '@/app/utils/links';

import { LOG_OUT } from '../auth/actionTypes';
import type { LinkPreviewRecord, TaggedEntity } from '../records/review';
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

/** The video that is being compressed before its upload. */
interface VideoCompression {
  tempID?: number;
  progress?: number;
  originalFilePath?: string;
  compressedFilePath?: string;
}

/** The general post being written or, when it has an `_id`, edited. */
export interface GeneralPostDraft extends PostDraft, Originals {
  _id?: string;
  type: string;
  /** The text with its mentions as the server keeps them. */
  annotatedText: string;
  taggedEntities: TaggedEntity[];
  links: string[];
  linkPreview: Partial<LinkPreviewRecord>;
  compressVideo: VideoCompression;
  /** The key of the route with the form, since several forms can be open. */
  form?: string;
  /** Written by a visitor, who has to log in before it can be posted. */
  isVisitors?: boolean;
}

/**
 * A template only: its `draftId` is 0 until `newDraft` gives it a number.
 */
export const emptyPost: GeneralPostDraft = {
  ...emptyDraft,
  type: '',
  annotatedText: '',
  taggedEntities: [],
  links: [],
  linkPreview: {},
  compressVideo: {},
};

/**
 * The default is evaluated anew whenever the state is undefined, so this draft also gets its own
 * number.
 */
export function generalPost(state: GeneralPostDraft = newDraft(emptyPost), action: ReviewsAction): GeneralPostDraft {
  switch (action.type) {
    case types.EDIT_GENERAL_POST: {
      const { _id, text = '', type = '', images = [], annotatedText = '', taggedEntities = [] } = action.review;
      const { linkPreview = {} } = action.review;
      const edited = { _id, text, type, images, annotatedText, taggedEntities, ...originalFieldsOf(action.review) };
      // `edited` comes after the empty draft, so its values win while uploads and errors start
      // empty. The links are found again from the text, not taken from the review.
      return { ...newDraft(emptyPost), ...edited, links: getValidLinks(text), linkPreview };
    }
    case types.UPDATE_GENERAL_POST_FIELD:
      return withField(state, action);

    case types.UPDATE_GENERAL_POST_IMAGES:
      return media.imagesChosen(state, action);
    case types.UPLOADING_SINGLE_PHOTO_GENERAL_POST:
      return media.uploadStarted(state, action);
    case types.UPDATE_UPLOAD_PROGRESS_SINGLE_PHOTO_GENERAL_POST:
      return media.uploadProgressed(state, action);
    case types.UPLOADED_SINGLE_PHOTO_GENERAL_POST:
      return media.uploadEnded(state, action);
    case types.REMOVE_SINGLE_MEDIA_GENERAL_POST:
      return media.mediaRemoved(state, action);
    case types.COMPRESSING_VIDEO: {
      const { tempID, progress, originalFilePath } = action;
      // Replaces the whole object, so the `compressedFilePath` of an earlier video cannot remain.
      return { ...state, compressVideo: { tempID, progress, originalFilePath } };
    }
    case types.COMPRESSED_VIDEO: {
      const { progress, compressedFilePath } = action;
      // Merges instead, to keep the `tempID` and the original path noted when compression began.
      return { ...state, compressVideo: { ...state.compressVideo, progress, compressedFilePath } };
    }
    case types.RESET_COMPRESS_VIDEO:
      return { ...state, compressVideo: {} };

    case types.UPLOADED_GENERAL_POST:
      return withCreated(state, action.createdReview);
    case types.POST_REVIEW_COMPLETE:
      // A draft without an `_id` never matches, so a post begun in the meantime is kept.
      return isDraftOf(state, action.data) ? newDraft(emptyPost) : state;
    case types.CLEAR_GENERAL_POST:
    case LOG_OUT:
      return newDraft(emptyPost);
    default:
      return state;
  }
}
