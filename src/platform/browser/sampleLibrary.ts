import { settings } from '../settings';

import type { LibraryItem } from '../photoLibrary.types';
import { sandboxOrigin } from '../sandboxAddress';

export interface SampleItem extends LibraryItem {
  album: string;
}

const albums = {
  Camera: ['noodles', 'bowl', 'curry', 'dumplings', 'garden'],
  Baking: ['cake', 'toast', 'pizza'],
  Shopping: ['jar', 'bottle', 'carton', 'tote'],
  Travels: ['market', 'sea', 'storefront'],
};

/** The sandbox draws the same motif differently for every name. */
const names = ['sunday', 'amber', 'basil', 'coral', 'dill', 'fern', 'ginger', 'hazel', 'juniper', 'lime'];

/** The second one is too long for a post, the third one too large. */
const videos = [
  { type: 'video/mp4', playableDuration: 6, fileSize: 143_789 },
  { type: 'video/mp4', playableDuration: 75, fileSize: 9_400_000 },
  { type: 'video/quicktime', playableDuration: 38, fileSize: 126_000_000 },
  { type: 'video/quicktime', playableDuration: 6, fileSize: 143_789 },
];

/** One photo or video every few hours. */
const HOURS_APART = 5;
const SIDE = 1080;

const motifs = Object.entries(albums).flatMap(([album, albumMotifs]) => albumMotifs.map((motif) => ({ album, motif })));

function photo(index: number): Omit<SampleItem, 'timestamp'> {
  // In steps of four, so that neighbours look different.
  const { album, motif } = motifs[(index * 4) % motifs.length]!;
  const name = `${names[index % names.length]}-${Math.floor(index / names.length) + 1}`;
  const picture = (size: string) => `${settings.imageCdnPrefix}${size}v1/${motif}/${name}.svg`;
  return {
    album,
    type: 'image/jpeg',
    image: {
      uri: picture(''),
      thumbnail: picture('f_webp,q_auto,w_240/'),
      filename: `IMG_${String(4000 - index)}.jpg`,
      fileSize: 2_100_000 + index * 1000,
      width: SIDE,
      height: SIDE,
    },
  };
}

function video(index: number): Omit<SampleItem, 'timestamp'> {
  const { type, ...facts } = videos[index % videos.length]!;
  const address = `${settings.videoCdnPrefix}v1/library/noodles-${index + 1}`;
  return {
    album: 'Camera',
    type,
    image: {
      uri: `${address}.mp4`,
      thumbnail: `${address}.jpg`,
      filename: `VID_${String(900 - index)}.mp4`,
      width: 360,
      height: 480,
      ...facts,
    },
  };
}

/**
 * What the browser has in place of a phone's photos: drawings of the sandbox, and a video after every
 * fifth of them. A build that talks to real services has no such pictures.
 */
export function sampleLibrary(count = 120): SampleItem[] {
  if (!settings.imageCdnPrefix.startsWith(sandboxOrigin)) return [];
  const now = Math.floor(Date.now() / 1000);
  return Array.from({ length: count }, (_, index) => ({
    ...(index % 6 === 5 ? video((index - 5) / 6) : photo(index)),
    timestamp: now - index * HOURS_APART * 3600,
  }));
}
