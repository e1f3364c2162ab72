import { settings } from '@/platform/settings';

/** A photo or video as the screens have it: picked on this phone, or uploaded. */
interface Media {
  uri?: string;
  path?: string;
  video?: { uid?: string; hls?: string; path?: string };
}

export interface VideoPoster {
  uri?: string;
  /** "library" is the photo library of this phone. */
  provider: 'cloudflare' | 'cloudinary' | 'library';
}

/** In Mbit/s. Makes the streaming service begin with a good picture, as for a fast connection. */
const BANDWIDTH_HINT = 20;

export const getUriFromMedia = ({ uri, path }: Media): string | undefined => uri || path;

/** Turns an identifier of the iOS photo library ("ph://...") into the older form of address. */
export function convertLocalIdentifierToAssetLibrary(address: string, extension: string): string {
  const [, id] = /^ph:\/\/([^/]*)/.exec(address) ?? [];
  if (id === undefined) return address;
  return `assets-library://asset/asset.${extension}?id=${id}&ext=${extension}`;
}

/** The address at which the video service chooses quality and format for the device that asks. */
export function optimizedCloudinaryVideoPath(address = ''): string {
  const [, path] = address.split(settings.videoCdnPrefix);
  return path === undefined ? address : `${settings.videoCdnPrefix}q_auto,f_auto/${path}`;
}

function videoAddress(media: Media): string {
  const { uri, video } = media;
  if ('uri' in media) return convertLocalIdentifierToAssetLibrary(uri ?? '', 'mp4');
  if (video?.uid) return `${video.hls}?clientBandwidthHint=${BANDWIDTH_HINT}`;
  return optimizedCloudinaryVideoPath(video?.path);
}

/** The source for the video player. What its address looks like depends on the provider of the video. */
export const detectMediaProvider = (media: Media): { uri: string } => ({ uri: videoAddress(media) });

/** The still picture in front of a video. */
export function videoPoster({ path, video }: Media): VideoPoster | undefined {
  if (video?.uid) return { uri: `${path}?width=1080`, provider: 'cloudflare' };
  return video?.path ? { uri: path, provider: 'cloudinary' } : undefined;
}

/**
 * Sets nothing, but returns the address of the poster that the player itself shows, if any: only a streamed video takes
 * long enough to need one.
 */
export const setVideoPoster = (poster?: VideoPoster): string | undefined =>
  poster?.provider === 'cloudflare' ? poster.uri : undefined;
