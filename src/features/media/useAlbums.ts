/*
 * Collects albums with a cover picture for each, once, when the component mounts. The device's
 * albums are fetched first; then one item is requested from every album at the same time, and each
 * answer adds its album to the state.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { useTranslation } from '@/i18n/i18n';
import { photoLibrary } from '@/platform/photoLibrary';
import type { LibraryAlbum } from '@/platform/photoLibrary.types';

import { isWholeLibrary } from './libraryAlbums';

export interface ShownAlbum extends LibraryAlbum {
  /** Its newest photo or video. */
  picture: string;
}

/** The given albums and the library's own, each added as soon as its picture is known. Empty ones are left out. */
export function useAlbums(given: LibraryAlbum[], assetType: 'All' | 'Photos') {
  const { t } = useTranslation();
  const [albums, setAlbums] = useState<ShownAlbum[]>([]);
  const [isComplete, setIsComplete] = useState(false);

  const addAlbum = async (album: LibraryAlbum) => {
    // A translated name is not the title of a real album, so the whole library is read instead.
    const title = isWholeLibrary(album.title, t) ? undefined : album.title;
    const { items } = await photoLibrary.getPhotos({ first: 1, assetType, album: title });
    const image = items[0]?.image;
    // The answers may arrive in any order, so each one extends the latest list.
    if (image) setAlbums((shown) => [...shown, { ...album, picture: image.thumbnail ?? image.uri }]);
  };
  const findAlbums = useEffectEvent(async () => {
    const own = await photoLibrary.getAlbums({ assetType }).catch(() => []);
    return [...given, ...own];
  });
  // A failed request leaves out its own album and does not hold up the others.
  const addAlbums = useEffectEvent((found: LibraryAlbum[]) => Promise.allSettled(found.map(addAlbum)));

  useEffect(() => {
    findAlbums()
      .then((found) => addAlbums(found))
      .then(() => setIsComplete(true));
  }, []);

  return { albums, isLoading: albums.length === 0 && !isComplete };
}
