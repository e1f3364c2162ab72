export interface CropRequest {
  /** The picture to cut from: a file, or an item of the photo library. */
  path: string;
  /** The size of the result in pixels. The part that is cut out has the same proportions. */
  width: number;
  height: number;
  texts: { title: string; cancel: string; done: string };
}

export interface CroppedImage {
  path: string;
  mime: string;
  width: number;
  height: number;
  /** In bytes. */
  size: number;
  filename?: string;
  modificationDate?: string;
}

/** Lets the person choose a part of a picture; null when they cancel. It rejects when the picture cannot be read. */
export type Crop = (request: CropRequest) => Promise<CroppedImage | null>;
