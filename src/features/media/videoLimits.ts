import type { LibraryItem } from '@/platform/photoLibrary.types';

export const MAXIMUM_ITEMS = 10;

const MAX_SECONDS = 60;
const MAX_SECONDS_OF_ZORVELA = 300;
const MAX_BYTES = 100_000_000;

/**
 * Returns the key of the text that says why a video cannot be posted, or undefined if it can. The product's own account
 * may post longer and larger ones.
 */
export function findVideoFault({ image }: LibraryItem, isZorvela: boolean) {
  const { fileSize = 0, playableDuration = 0 } = image;
  if (!isZorvela && fileSize > MAX_BYTES) return 'media.video.maxDurationAndSize';
  return playableDuration > (isZorvela ? MAX_SECONDS_OF_ZORVELA : MAX_SECONDS) ? 'media.video.maxDuration' : undefined;
}
