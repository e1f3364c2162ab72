import {
  addListener,
  Album,
  Asset,
  AssetField,
  type AssetMetadata,
  getPermissionsAsync,
  MediaSubtype,
  MediaType,
  presentPermissionsPicker,
  Query,
} from 'expo-media-library';
import { getAssetInfoAsync, getAssetsAsync } from 'expo-media-library/legacy';
import { Platform } from 'react-native';

import { askInTurn } from './askInTurn';
import { files } from './files';
import type { LibraryItem, LibraryQuery, PhotoLibrary } from './photoLibrary.types';

const { IMAGE, VIDEO } = MediaType;

/** Android often lacks the creation time of pictures that were not taken with the phone, and would put them last. */
const newestFirst = {
  key: Platform.OS === 'android' ? AssetField.MODIFICATION_TIME : AssetField.CREATION_TIME,
  ascending: false,
};

const itemOf = (asset: AssetMetadata): LibraryItem => ({
  type: asset.mediaType === VIDEO ? 'video/mp4' : 'image/jpeg',
  timestamp: (asset.creationTime ?? asset.modificationTime ?? 0) / 1000,
  image: {
    uri: asset.id,
    filename: asset.filename ?? undefined,
    width: asset.width ?? 0,
    height: asset.height ?? 0,
    ...(asset.mediaType === VIDEO && { playableDuration: (asset.duration ?? 0) / 1000 }),
  },
});

const query = (assetType: LibraryQuery['assetType']) =>
  new Query().within(AssetField.MEDIA_TYPE, assetType === 'All' ? [IMAGE, VIDEO] : [IMAGE]);

/** Uses the legacy API, since the newer one has to return all items to count them. */
async function countItems(album: string, assetType: LibraryQuery['assetType']): Promise<number> {
  const mediaType = assetType === 'All' ? ['photo' as const, 'video' as const] : 'photo';
  return (await getAssetsAsync({ album, mediaType, first: 1 })).totalCount;
}

/**
 * The file of a video on this phone, as it will be posted. An iPhone's `getUri` would first download it from iCloud,
 * and return the original without the person's edits.
 */
async function videoFile(address: string): Promise<string | undefined> {
  const video = new Asset(address);
  if (Platform.OS !== 'ios') return video.getUri();
  // The library would write a copy of a slow-motion video first, which takes long.
  if ((await video.getMediaSubtypes()).includes(MediaSubtype.HIGH_FRAME_RATE)) return undefined;
  const id = address.replace('ph://', '');
  return (await getAssetInfoAsync(id, { shouldDownloadFromNetwork: false })).localUri;
}

/** Whether the person has allowed only some of their photos. */
async function isPartial(): Promise<boolean> {
  const { accessPrivileges } = await getPermissionsAsync(false, ['photo', 'video']);
  return accessPrivileges === 'limited';
}

/**
 * Waits until the library changes, which is all that iOS reports after the person has selected photos. If they select
 * nothing new, this never resolves, and neither does `askForMore`: there is nothing new to show.
 */
const nextChange = () =>
  new Promise<void>((resolve) => {
    const subscription = addListener(() => {
      subscription.remove();
      resolve();
    });
  });

export const photoLibrary: PhotoLibrary = {
  async getPhotos({ first, after = '0', assetType, album: title }) {
    const wanted = query(assetType);
    if (title !== undefined) {
      const album = await Album.get(title);
      if (!album) return { items: [], isPartial: await isPartial() };
      wanted.album(album);
    }
    const start = Number(after);
    const assets = await wanted.orderBy(newestFirst).offset(start).limit(first).exeForMetadata();
    return {
      items: assets.map(itemOf),
      next: assets.length < first ? undefined : String(start + first),
      isPartial: await isPartial(),
    };
  },
  async getAlbums({ assetType }) {
    const albums = await Album.getAll();
    const found = await Promise.allSettled(
      albums.map(async (album) => ({ title: await album.getTitle(), count: await countItems(album.id, assetType) })),
    );
    // On Android the top folder of the storage is an album, too, but without a title: `getTitle` rejects.
    return found.flatMap((album) => (album.status === 'fulfilled' ? album.value : []));
  },
  async measure(item) {
    const path = await videoFile(item.image.uri);
    return path ? { ...item, image: { ...item.image, fileSize: await files.size(path) } } : item;
  },
  saveToLibrary: async (path) => (await Asset.create(path)).id,
  async askForMore() {
    const change = Platform.OS === 'ios' && nextChange();
    await askInTurn(() => presentPermissionsPicker(['photo', 'video']));
    await change;
    return true;
  },
};
