interface UploadedVideo {
  path?: string;
  /** In seconds. */
  duration?: number;
  width?: number;
  height?: number;
  /** In bytes. */
  fileSize?: number;
  format?: string;
  /** Videos from the streaming service have these two in place of the rest. */
  uid?: string;
  hls?: string;
}

/** An uploaded photo or video. */
export interface ImageRecord {
  _id: string;
  /** Its address; for a video, that of a still. */
  path: string;
  public_id?: string;
  /** "video/mp4" or "video" for a video. */
  type?: string;
  platform?: string;
  video?: UploadedVideo;

  /** What it belongs to, by id. */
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

/** Search hits and older records have the bare path. */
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
  /** Never set: the video player takes all media with a `uri` for local files. */
  uri?: string;
}
