import { File, Paths } from 'expo-file-system';
import { copyAsync } from 'expo-file-system/legacy';

import type { Files } from './files.types';

export const files: Files = {
  cachesDirectory: Paths.cache.uri.replace(/\/?$/, '/'),
  async copy(from, to) {
    // What comes from an iPhone's library takes no other file's place.
    await files.remove(to);
    // The newer interface of this library cannot read the items of a photo library.
    await copyAsync({ from, to });
  },
  async remove(path) {
    const file = new File(path);
    if (file.exists) file.delete();
  },
  async size(path) {
    const file = new File(path);
    return file.exists ? file.size : 0;
  },
  // A phone's request reads the file itself; its form takes the address in place of the bytes.
  filePart: async ({ path, type, name }) => ({ uri: path, type, name }) as unknown as Blob,
};
