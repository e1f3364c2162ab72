import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { photoLibrary } from '@/platform/photoLibrary';
import type { LibraryItem, LibraryPage } from '@/platform/photoLibrary.types';

const PAGE_SIZE = 50;

interface LibraryChoice {
  assetType: 'All' | 'Photos';
  /** An album's title. Without one, the whole library is read. */
  album?: string;
  /** The library is read again when this changes. */
  version: unknown;
}

interface Loaded extends LibraryPage {
  /** The choice for which the items were read. */
  choice: string;
  hasFailed: boolean;
}

const noItems: Loaded = { choice: '', items: [], isPartial: false, hasFailed: false };

/** Every video is converted to MPEG-4 before its upload, so it has that type from here on. */
const withKnownType = (item: LibraryItem): LibraryItem =>
  item.type.startsWith('video') ? { ...item, type: 'video/mp4' } : item;

/** The photos and videos of the phone, read page by page. */
export function useLibraryItems({ assetType, album, version }: LibraryChoice) {
  const [additions, setAdditions] = useState(0);
  const choice = JSON.stringify([assetType, album, version, additions]);
  const [loaded, setLoaded] = useState(noItems);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const isLoadingMore = useRef(false);
  const isLoading = loaded.choice !== choice;

  const read = (after?: string) => photoLibrary.getPhotos({ first: PAGE_SIZE, after, assetType, album });

  const readFirstPage = (): Promise<Loaded> =>
    read().then(
      ({ items, ...page }) => ({ ...page, choice, items: items.map(withKnownType), hasFailed: false }),
      () => ({ ...noItems, choice, hasFailed: true }),
    );

  const readChoice = useEffectEvent(readFirstPage);
  useEffect(() => {
    let isWanted = true;
    readChoice().then((page) => {
      if (isWanted) setLoaded(page);
    });
    return () => {
      isWanted = false;
    };
  }, [choice]);

  const loadMore = async () => {
    const { next } = loaded;
    if (isLoading || next === undefined || isLoadingMore.current) return;
    isLoadingMore.current = true;
    try {
      const page = await read(next);
      setLoaded((now) => {
        if (now.choice !== choice || now.next !== next) return now;
        // If the library has grown meanwhile, this page repeats some items of the last one.
        const known = new Set(now.items.map(({ image }) => image.uri));
        const fresh = page.items.filter(({ image }) => !known.has(image.uri));
        return { ...now, items: [...now.items, ...fresh.map(withKnownType)], next: page.next };
      });
    } catch {
      // Reaching the end of the list again repeats the request.
    } finally {
      isLoadingMore.current = false;
    }
  };

  const refresh = async () => {
    setIsRefreshing(true);
    const page = await readFirstPage();
    // Another album may have been chosen meanwhile.
    setLoaded((now) => (now.choice === choice ? page : now));
    setIsRefreshing(false);
  };

  const addFiles = async () => {
    if (await photoLibrary.askForMore({ assetType, album })) setAdditions((count) => count + 1);
  };

  const { items, hasFailed, isPartial } = loaded;
  return {
    items,
    hasFailed,
    isLoading,
    isRefreshing,
    loadMore,
    refresh,
    addFiles: isPartial ? addFiles : undefined,
  };
}
