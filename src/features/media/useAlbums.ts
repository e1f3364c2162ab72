import { useEffect, useEffectEvent, useState } from 'react';

import { useTranslation } from '@/i18n/i18n';
import { photoLibrary } from '@/platform/photoLibrary';
import type { LibraryAlbum } from '@/platform/photoLibrary.types';

import { isWholeLibrary } from './libraryAlbums';

export interface ShownAlbum extends LibraryAlbum {
  /** Its newest photo or video. */
  picture: string;
}

/** The given albums and then the library's own, each as soon as its picture is known; empty ones are left out. */
export function useAlbums(first: LibraryAlbum[], assetType: 'All' | 'Photos') {
  const { t } = useTranslation();
  const [albums, setAlbums] = useState<ShownAlbum[]>([]);
  const [isComplete, setIsComplete] = useState(false);

  const addPicture = async (album: LibraryAlbum) => {
    const title = isWholeLibrary(album.title, t) ? undefined : album.title;
    const { items } = await photoLibrary.getPhotos({ first: 1, assetType, album: title });
    const image = items[0]?.image;
    if (image) setAlbums((shown) => [...shown, { ...album, picture: image.thumbnail ?? image.uri }]);
  };
  const findAlbums = useEffectEvent(async () => {
    const own = await photoLibrary.getAlbums({ assetType }).catch(() => []);
    return [...first, ...own];
  });
  const addPictures = useEffectEvent((found: LibraryAlbum[]) => Promise.allSettled(found.map(addPicture)));

  useEffect(() => {
    findAlbums()
      .then((found) => addPictures(found))
      .then(() => setIsComplete(true));
  }, []);

  return { albums, isLoading: albums.length === 0 && !isComplete };
}
