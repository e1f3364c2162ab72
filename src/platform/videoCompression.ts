import { getVideoMetaData, Video } from 'react-native-compressor';

import { files } from './files';
import type { VideoCompression } from './videoCompression.types';

/** Full HD, in pixels. The encoder that the library uses on many Android phones cannot make larger videos. */
const MAX_SIDE = 1920;

/** Enough for Full HD, in bits per second. */
const MAX_BITRATE = 5_000_000;

/**
 * An upload may have at most 100 MB. Videos of five minutes, which the product's own account posts, would exceed that
 * at the highest bitrate.
 */
const MAX_BYTES = 90_000_000;

/**
 * How long the longer side should become. The library computes the shorter side from it, and that may be an odd number,
 * which encoders refuse. So this finds the largest length that makes both sides even.
 */
function longerSide({ width, height }: { width: number; height: number }): number {
  const longer = Math.max(width, height);
  const shorter = Math.min(width, height);
  // The library calculates with 32-bit numbers, and rounds down.
  const shorterSideFor = (side: number) => Math.trunc(Math.fround(side / longer) * shorter);

  let side = Math.min(MAX_SIDE, longer - (longer % 2));
  while (shorterSideFor(side) % 2) side -= 2;
  return side;
}

export const videoCompression: VideoCompression = {
  async compress({ input, output }) {
    const { size, duration, ...sides } = await getVideoMetaData(input);
    // The library's automatic method would choose such a low bitrate that Full HD looks blurred.
    const result = await Video.compress(input, {
      compressionMethod: 'manual',
      maxSize: longerSide(sides),
      bitrate: Math.min(MAX_BITRATE, (8 * Math.min(size, MAX_BYTES)) / duration),
      minimumFileSizeForCompress: 0,
    });
    // The library chooses the path of the result. On iOS it returns the input itself if the compression has failed.
    await files.copy(result, output);
    if (result !== input) await files.remove(result);
  },
};
