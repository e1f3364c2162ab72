import { getVideoMetaData, Video } from 'react-native-compressor';

import { files } from './files';
import type { VideoCompression } from './videoCompression.types';

/** Full HD fills any screen. On many Android phones the library takes an encoder that makes nothing larger. */
const LONGEST_SIDE = 1920;

/** Enough for Full HD, in bits per second. */
const MAX_BITRATE = 5_000_000;

/** An upload may have at most 100 MB, and the product's own account posts videos of five minutes. */
const MAX_BYTES = 90_000_000;

/** The longer side to ask for. The library shortens the other one to match, and encoders take only even numbers. */
function longerSide({ width, height }: { width: number; height: number }): number {
  const [longer, shorter] = [Math.max(width, height), Math.min(width, height)];
  let side = Math.min(LONGEST_SIDE, longer - (longer % 2));
  // As the library computes it, in 32-bit numbers.
  while (Math.trunc(Math.fround(side / longer) * shorter) % 2) side -= 2;
  return side;
}

export const videoCompression: VideoCompression = {
  async compress({ input, output }) {
    const { size, duration, ...sides } = await getVideoMetaData(input);
    // Left to itself the library makes videos small and soft, or gives large ones too few bits.
    const result = await Video.compress(input, {
      compressionMethod: 'manual',
      maxSize: longerSide(sides),
      bitrate: Math.min(MAX_BITRATE, (8 * Math.min(size, MAX_BYTES)) / duration),
      minimumFileSizeForCompress: 0,
    });
    // The library chooses where it writes, and hands back the input when that is small already.
    await files.copy(result, output);
    if (result !== input) await files.remove(result);
  },
};
