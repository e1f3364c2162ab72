import { readFile } from './files.web';
import { askForFiles, libraryItemOf } from './browser/ownFiles';
import type { LibraryAlbum, LibraryItem, LibraryQuery, PhotoLibrary } from './photoLibrary.types';
import { sampleLibrary } from './browser/sampleLibrary';

/** An item of the library, with the title of its album, if it is in one. */
type AlbumItem = LibraryItem & { album?: string };

const hasPage = typeof document !== 'undefined';

/** `?photos=1000` in the page's address makes a library of that size. */
const countInAddress = hasPage ? Number(new URLSearchParams(window.location.search).get('photos')) : 0;

let items: AlbumItem[] | undefined;
let isFailing = false;

const library = (): AlbumItem[] => (items ??= sampleLibrary(countInAddress || undefined));

/** Sets the photos and videos of the simulated phone, newest first. */
export function setLibrary(next: AlbumItem[] | undefined, { fails = false } = {}): void {
  items = next;
  isFailing = fails;
}

const hasType = (assetType: LibraryQuery['assetType'], { type }: LibraryItem): boolean =>
  assetType === 'All' || !type.startsWith('video');

function find({ assetType, album }: Pick<LibraryQuery, 'assetType' | 'album'>): AlbumItem[] {
  if (isFailing) throw new Error('The photo library cannot be read');
  return library().filter((item) => hasType(assetType, item) && (album === undefined || item.album === album));
}

function addToFront(added: AlbumItem[]): void {
  items = [...added, ...library()];
}

async function itemOfFile(path: string): Promise<LibraryItem> {
  const file = await readFile(path);
  if (hasPage) return libraryItemOf(file);
  const timestamp = Math.floor(Date.now() / 1000);
  return { type: 'image/jpeg', timestamp, image: { uri: path, width: 1080, height: 1080, fileSize: file.size } };
}

/** A browser has no photo library: samples stand in for it, and the person's own files join them. */
export const photoLibrary: PhotoLibrary = {
  async getPhotos({ first, after, ...query }) {
    const found = find(query);
    const start = after === undefined ? 0 : found.findIndex(({ image }) => image.uri === after) + 1;
    const page = found.slice(start, start + first);
    const next = start + first < found.length ? page.at(-1)?.image.uri : undefined;
    return { items: page, next, isPartial: true };
  },
  async getAlbums(query) {
    const counts = new Map<string, number>();
    for (const { album } of find(query)) if (album) counts.set(album, (counts.get(album) ?? 0) + 1);
    return [...counts].map(([title, count]): LibraryAlbum => ({ title, count }));
  },
  // Files and samples have their size already.
  measure: async (item) => item,
  async saveToLibrary(path) {
    const item = await itemOfFile(path);
    addToFront([item]);
    return item.image.uri;
  },
  async askForMore({ assetType, album }) {
    const files = await askForFiles(assetType === 'All' ? 'image/*,video/*' : 'image/*');
    const readable = await Promise.allSettled(files.map(libraryItemOf));
    const added = readable
      .flatMap((result) => (result.status === 'fulfilled' ? result.value : []))
      .filter((item) => hasType(assetType, item));
    if (files.length > 0 && added.length === 0) throw new Error('None of the files can be shown');
    addToFront(added.map((item) => ({ ...item, album })));
    return added.length > 0;
  },
};
