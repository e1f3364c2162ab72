import { File, Paths } from 'expo-file-system';
import { copyAsync } from 'expo-file-system/legacy';

import type { Files } from './files.types';

export const files: Files = {
  cachesDirectory: Paths.cache.uri.replace(/\/?$/, '/'),
  async copy(from, to) {
    // On iOS, a copy from the photo library does not overwrite an existing file.
    await files.remove(to);
    // The newer API of this package cannot read items of the photo library.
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
  // React Native's `FormData` takes the address of a file in place of its bytes, and reads it when the request is sent.
  filePart: async ({ path, type, name }) => ({ uri: path, type, name }) as unknown as Blob,
};
