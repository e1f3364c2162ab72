import { getVideoMetaData, Video } from 'react-native-compressor';

import { files } from './files';
import type { VideoCompression } from './videoCompression.types';

/** Full HD fills any screen. On many Android phones the library takes an encoder that makes nothing larger. */
const LONGEST_SIDE = 1920;

/** Enough for that, in bits a second. */
const MOST_BITS = 5_000_000;

/** A single upload takes 100 MB, and the product's own account posts five minutes. */
const MOST_BYTES = 90_000_000;

export const videoCompression: VideoCompression = {
  async compress({ input, output }) {
    const { size, duration } = await getVideoMetaData(input);
    // Left to itself the library makes videos small and soft, or gives large ones too few bits.
    const result = await Video.compress(input, {
      compressionMethod: 'manual',
      maxSize: LONGEST_SIDE,
      bitrate: Math.min(MOST_BITS, (8 * Math.min(size, MOST_BYTES)) / duration),
      minimumFileSizeForCompress: 0,
    });
    // The library chooses where it writes, and hands back the input when that is small already.
    await files.remove(output);
    await files.copy(result, output);
    if (result !== input) await files.remove(result);
  },
};
