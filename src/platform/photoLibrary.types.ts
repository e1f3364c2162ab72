/** A photo or video of the phone's library. */
export interface LibraryItem {
  /** A MIME type; every kind of video begins with "video". */
  type: string;
  /** When it was taken, in seconds. */
  timestamp: number;
  image: {
    uri: string;
    /** A small copy for lists, where the device does not make one by itself. */
    thumbnail?: string;
    filename?: string;
    /** In bytes; see `measure`. */
    fileSize?: number;
    width: number;
    height: number;
    /** In seconds; only of a video. */
    playableDuration?: number;
  };
}

export interface LibraryQuery {
  first: number;
  /** Where the page begins: the `next` of the previous one. */
  after?: string;
  assetType: 'All' | 'Photos';
  /** The title of the album to read. Without one, the whole library is read. */
  album?: string;
}

export interface LibraryPage {
  /** Newest first. */
  items: LibraryItem[];
  /** Undefined on the last page. */
  next?: string;
  /** Whether the app sees only photos that the person has selected for it; `askForMore` lets them select more. */
  isPartial: boolean;
}

export interface LibraryAlbum {
  title: string;
  count: number;
}

export interface PhotoLibrary {
  getPhotos(query: LibraryQuery): Promise<LibraryPage>;
  getAlbums(query: Pick<LibraryQuery, 'assetType'>): Promise<LibraryAlbum[]>;
  /** Adds the `fileSize` of a video, if the phone can tell it at once. For a whole page, that would take too long. */
  measure(item: LibraryItem): Promise<LibraryItem>;
  /** Saves a file as the newest photo. Resolves with the address of the saved item. */
  saveToLibrary(path: string): Promise<string>;
  /**
   * Lets the person select more photos for the app. In browsers, these are files, which join the album. Resolves with
   * whether there may be new photos.
   */
  askForMore(query: Pick<LibraryQuery, 'assetType' | 'album'>): Promise<boolean>;
}
