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
  /** Where the page before ended. */
  after?: string;
  assetType: 'All' | 'Photos';
  /** The album's title; the whole library without it. */
  album?: string;
}

export interface LibraryPage {
  /** Newest first. */
  items: LibraryItem[];
  /** Nothing when there is no further page. */
  next?: string;
  /** The app sees only what the person hands over; `addFiles` asks for more. */
  isPartial: boolean;
}

export interface LibraryAlbum {
  title: string;
  count: number;
}

export interface PhotoLibrary {
  getPhotos(query: LibraryQuery): Promise<LibraryPage>;
  getAlbums(query: Pick<LibraryQuery, 'assetType'>): Promise<LibraryAlbum[]>;
  /** The same video with its `fileSize` where the phone can tell it at once; it costs too much to read for a whole page. */
  measure(item: LibraryItem): Promise<LibraryItem>;
  /** Saves a file as the newest photo; answers the address of the saved item. */
  saveToLibrary(path: string): Promise<string>;
  /** Has the person hand over more; where these are files of any place, they join the album. Tells whether any came. */
  addFiles(query: Pick<LibraryQuery, 'assetType' | 'album'>): Promise<boolean>;
}
