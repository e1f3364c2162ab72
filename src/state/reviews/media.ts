import type { CancelTokenSource } from 'axios';

import type { ImageRecord, PickedMedia } from '../records/image';

/** A photo or video of a draft: picked on this phone, or already known to the server. */
export type DraftImage = Partial<PickedMedia> & Partial<ImageRecord>;

export interface Upload {
  /** From 0 to 1. */
  progressRatio: number;
  cancelTokenSource?: CancelTokenSource;
}

export type UploadedImage = ImageRecord & { timestamp?: number };

/** What every draft with photos holds. Uploads are kept under the `tempID` of what was picked. */
export interface MediaDraft {
  images?: DraftImage[];
  uploadingImages?: Record<string, Upload>;
  uploadedImages?: Record<string, UploadedImage>;
}

/** Whether an item is not on the server yet, such as a video that is being compressed before its upload. */
export const isPending = ({ uploadedImages = {} }: MediaDraft, { _id, tempID }: DraftImage): boolean =>
  !_id && !uploadedImages[tempID ?? ''];

export type UploadStart = { tempID: number } & Omit<Upload, 'progressRatio'>;
export type UploadProgress = { tempID: number; progressRatio: number };
export type UploadEnd = { tempID: number; data: UploadedImage };
export type MediaRemoval = { tempID?: number; _id?: string };
export type ImageChoice = { images: DraftImage[]; remainingUploadedImages?: Record<string, UploadedImage> };

const without = <Value>(map: Record<string, Value> = {}, tempID?: number): Record<string, Value> =>
  Object.fromEntries(Object.entries(map).filter(([key]) => key !== String(tempID)));

export const uploadStarted = <Draft extends MediaDraft>(
  draft: Draft,
  { tempID, cancelTokenSource }: UploadStart,
): Draft => ({
  ...draft,
  uploadingImages: {
    ...draft.uploadingImages,
    [tempID]: { progressRatio: 0, cancelTokenSource },
  },
});

/** A late report of an upload that has ended or was removed changes nothing. */
export function uploadProgressed<Draft extends MediaDraft>(
  draft: Draft,
  { tempID, progressRatio }: UploadProgress,
): Draft {
  const upload = draft.uploadingImages?.[tempID];
  if (!upload) return draft;
  return {
    ...draft,
    uploadingImages: { ...draft.uploadingImages, [tempID]: { ...upload, progressRatio } },
  };
}

export const uploadEnded = <Draft extends MediaDraft>(draft: Draft, { tempID, data }: UploadEnd): Draft => ({
  ...draft,
  uploadingImages: without(draft.uploadingImages, tempID),
  uploadedImages: { ...draft.uploadedImages, [tempID]: data },
});

/** An item that the server has is found by its `_id`, even if it still has a `tempID`. */
export function mediaRemoved<Draft extends MediaDraft>(draft: Draft, { tempID, _id }: MediaRemoval): Draft {
  const isKept = (image: DraftImage) => (image._id ? image._id !== _id : image.tempID !== tempID);
  return {
    ...draft,
    uploadingImages: without(draft.uploadingImages, tempID),
    uploadedImages: without(draft.uploadedImages, tempID),
    ...(draft.images && { images: draft.images.filter(isKept) }),
  };
}

/** For a log-out, which ends all uploads. What is not on the server by then has to be chosen again. */
export const withoutPending = <Draft extends MediaDraft>(draft: Draft): Draft => ({
  ...draft,
  uploadingImages: {},
  images: draft.images?.filter((image) => !isPending(draft, image)),
});

/** Keeps only the uploads of the draft's own photos. The same actions also report those of a review being edited. */
export function withOwnUploads<Draft extends Required<MediaDraft>>(draft: Draft): Draft {
  const own = <Value>(map: Record<string, Value>) =>
    Object.fromEntries(
      Object.entries(map).filter(([key]) => draft.images.some(({ tempID }) => String(tempID) === key)),
    );
  return { ...draft, uploadingImages: own(draft.uploadingImages), uploadedImages: own(draft.uploadedImages) };
}

export const imagesChosen = <Draft extends MediaDraft>(
  draft: Draft,
  { images, remainingUploadedImages }: ImageChoice,
): Draft => ({
  ...draft,
  images,
  ...(remainingUploadedImages && { uploadedImages: remainingUploadedImages }),
});
