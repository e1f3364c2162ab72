import { Video } from 'react-native-compressor';

import { files } from './files';
import type { VideoCompression } from './videoCompression.types';

export const videoCompression: VideoCompression = {
  async compress({ input, output }) {
    // The library chooses where it writes, and hands back the input when that is small already.
    const result = await Video.compress(input, { compressionMethod: 'auto', minimumFileSizeForCompress: 0 });
    await files.remove(output);
    await files.copy(result, output);
    if (result !== input) await files.remove(result);
  },
};
