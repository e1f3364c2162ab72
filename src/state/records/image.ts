interface UploadedVideo {
  path?: string;
  /** In seconds. */
  duration?: number;
  width?: number;
  height?: number;
  /** In bytes. */
  fileSize?: number;
  format?: string;
  /** A video from the streaming service has only these two fields. */
  uid?: string;
  hls?: string;
}

/** An uploaded photo or video. */
export interface ImageRecord {
  _id: string;
  /** The address of the photo, or of a still from the video. */
  path: string;
  public_id?: string;
  /** "video/mp4" or "video" for a video. */
  type?: string;
  platform?: string;
  video?: UploadedVideo;

  /** The ids of the records to which it belongs. */
  review?: string;
  restaurant?: string;
  restaurants?: string[];
  dish?: string;
  brand?: string;
  product?: string;
  country?: string;
}

/** The picture of another record. */
export interface PictureRecord {
  _id?: string;
  path?: string;
}

/** A picture, or only its path, as in search hits and older records. */
export type PictureReference = PictureRecord | string;

/** A video as the phone's photo library knows it. */
interface LibraryVideo {
  uri?: string;
  /** A still, where the phone does not make one by itself. */
  thumbnail?: string;
  filename?: string;
  /** In bytes. */
  fileSize?: number;
  /** In seconds. */
  playableDuration?: number;
  width?: number;
  height?: number;
}

/** A photo or video chosen on this phone, as a draft holds it until the post is sent. */
export interface PickedMedia {
  /** Six digits, new for every pick and every crop. The draft keeps its uploads under this id. */
  tempID: number;
  /** The local file to upload. */
  path: string;
  type: string;
  /** Its address in the photo library; empty when it has none. */
  imageFileUri?: string;
  albumName?: string;
  filename?: string;
  mime?: string;
  modificationDate?: string;
  width?: number;
  height?: number;
  size?: number;
  /** Only of a video. */
  image?: LibraryVideo;
  /** Only of a video: when it was taken, in seconds. */
  timestamp?: number;
  /** Never set, since the video player treats everything with a `uri` as a local file. */
  uri?: string;
}
