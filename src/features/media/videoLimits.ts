import type { LibraryItem } from '@/platform/photoLibrary.types';

export const MAXIMUM_ITEMS = 10;

const MAX_SECONDS = 60;
const MAX_SECONDS_OF_ZORVELA = 300;
const MAX_BYTES = 100_000_000;

/** The key of the text that says why a video cannot be posted, if so. The product's own account may post more. */
export function findVideoFault({ image }: LibraryItem, isZorvela: boolean) {
  const { fileSize = 0, playableDuration = 0 } = image;
  if (!isZorvela && fileSize > MAX_BYTES) return 'media.video.maxDurationAndSize';
  return playableDuration > (isZorvela ? MAX_SECONDS_OF_ZORVELA : MAX_SECONDS) ? 'media.video.maxDuration' : undefined;
}
