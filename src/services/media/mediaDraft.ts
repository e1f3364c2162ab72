import * as types from '@/state/reviews/actionTypes';
import { emptyDraft, type PostDraft } from '@/state/reviews/drafts';
import {
  type ImageChoice,
  isPending,
  type MediaDraft,
  type MediaRemoval,
  type UploadEnd,
  type UploadProgress,
  type UploadStart,
} from '@/state/reviews/media';
import type { AppAction, RootState } from '@/state/types';

const reviewMedia = {
  started: types.UPLOADING_SINGLE_PHOTO,
  progressed: types.UPDATE_UPLOAD_PROGRESS_SINGLE_PHOTO,
  registered: types.UPLOADED_SINGLE_PHOTO,
  removed: types.REMOVE_SINGLE_MEDIA,
} as const;

const listing = {
  select: ({ reviews }: RootState) => reviews.salesPost,
  started: types.UPLOADING_SINGLE_PHOTO_LISTING,
  progressed: types.UPDATE_UPLOAD_PROGRESS_SINGLE_PHOTO_LISTING,
  registered: types.UPLOADED_SINGLE_PHOTO_LISTING,
  removed: types.REMOVE_SINGLE_MEDIA_LISTING,
  images: types.UPDATE_LISTING_IMAGES,
  field: types.UPDATE_LISTING_FIELD,
} as const;

const drafts = {
  post: {
    select: ({ reviews }: RootState) => reviews.post,
    ...reviewMedia,
    images: types.UPDATE_POST_IMAGES,
    field: types.UPDATE_POST_FIELD,
  },
  edit: {
    select: ({ reviews }: RootState) => reviews.edit,
    ...reviewMedia,
    images: types.UPDATE_EDIT_IMAGES,
    field: types.UPDATE_EDIT_FIELD,
  },
  general: {
    select: ({ reviews }: RootState) => reviews.generalPost,
    started: types.UPLOADING_SINGLE_PHOTO_GENERAL_POST,
    progressed: types.UPDATE_UPLOAD_PROGRESS_SINGLE_PHOTO_GENERAL_POST,
    registered: types.UPLOADED_SINGLE_PHOTO_GENERAL_POST,
    removed: types.REMOVE_SINGLE_MEDIA_GENERAL_POST,
    images: types.UPDATE_GENERAL_POST_IMAGES,
    field: types.UPDATE_GENERAL_POST_FIELD,
  },
  sales: listing,
  storePhotos: { ...listing, select: ({ reviews }: RootState) => reviews.storePhotos },
} as const;

type DraftName = keyof typeof drafts;
type Draft = ReturnType<(typeof drafts)[DraftName]['select']>;

/** Single photos that belong to no draft. */
const withoutDraft = ['avatar', 'storeFrontBackdrop'];

const isDraftName = (entityType: string): entityType is DraftName => Object.hasOwn(drafts, entityType);

/** Entity types without a draft of their own use that of a new review. */
const draftName = (entityType = ''): DraftName => (isDraftName(entityType) ? entityType : 'post');

export const selectPostByEntityType =
  (entityType?: string) =>
  (state: RootState): Draft | PostDraft =>
    withoutDraft.includes(entityType ?? '') ? emptyDraft : drafts[draftName(entityType)].select(state);

/** The actions that tell the draft of an entity type about its photos and videos. */
export function mediaActions(entityType?: string) {
  const name = draftName(entityType);
  const draft = drafts[name];
  /** Photos of the store use the listing's actions, but are kept apart by this field. */
  const draftField = name === 'storePhotos' ? { draft: name } : {};

  return {
    started: (upload: UploadStart): AppAction => ({ type: draft.started, ...upload, ...draftField }),
    progressed: (upload: UploadProgress): AppAction => ({ type: draft.progressed, ...upload, ...draftField }),
    registered: (upload: UploadEnd): AppAction => ({ type: draft.registered, ...upload, ...draftField }),
    removed: (item: MediaRemoval): AppAction => ({ type: draft.removed, ...item, ...draftField }),
    chooseImages: (choice: ImageChoice): AppAction => ({ type: draft.images, ...choice, ...draftField }),
    setField: (category: string, value: unknown): AppAction => ({ type: draft.field, category, value, ...draftField }),
  };
}

/** The drafts of a new review and of an edited one share their actions, so either may hold the item. */
const familyOf = (entityType?: string): DraftName[] => {
  const name = draftName(entityType);
  return name === 'post' || name === 'edit' ? ['post', 'edit'] : [name];
};

const findInFamily = <Found>(
  state: RootState,
  entityType: string | undefined,
  find: (draft: MediaDraft) => Found | undefined,
): Found | undefined =>
  familyOf(entityType)
    .map((name) => find(drafts[name].select(state)))
    .find(Boolean);

/** The running upload of an item, as long as a draft waits for it. */
export const selectUpload = (state: RootState, entityType: string | undefined, tempID: number | undefined) =>
  findInFamily(state, entityType, ({ uploadingImages }) => uploadingImages?.[tempID ?? '']);

/** Whether a picked item is still part of its draft. */
export const selectIsPicked = (state: RootState, entityType: string | undefined, tempID: number | undefined): boolean =>
  Boolean(findInFamily(state, entityType, ({ images }) => images?.some((image) => image.tempID === tempID)));

/** Whether a draft still waits for a photo or video. */
export const hasPendingMedia = (draft: MediaDraft): boolean =>
  Boolean(draft.images?.some((image) => isPending(draft, image)));
