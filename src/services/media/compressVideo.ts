import { logException } from '@/api/errors';
import { files } from '@/platform/files';
import { videoCompression } from '@/platform/videoCompression';

interface PickedVideo {
  tempID: number;
  path?: string;
}

/** Named by the app alone: a library's file name is somebody else's text and may come twice. */
const temporaryFiles = (tempID: number) => ({
  copy: `${files.cachesDirectory}${tempID}-original.mp4`,
  compressed: `${files.cachesDirectory}${tempID}.mp4`,
});

/** Makes a video smaller for its upload. Answers where the smaller one lies, or null when that failed. */
export async function compressVideo({ media }: { media: PickedVideo }): Promise<string | null> {
  const { copy, compressed } = temporaryFiles(media.tempID);
  try {
    // The encoder opens nothing in the library of an iPhone, and on Android no file with a "#" or "%" in its name.
    await files.copy(media.path ?? '', copy);
    await videoCompression.compress({ input: copy, output: compressed });
    if ((await files.size(compressed)) === 0) throw new Error('The compressed video is empty');
    return compressed;
  } catch (error) {
    logException(error, media);
    return null;
  }
}

/** Deletes what the compression of a video has left behind. */
export async function removeTemporaryFiles(tempID: number): Promise<void> {
  const { copy, compressed } = temporaryFiles(tempID);
  await Promise.allSettled([files.remove(copy), files.remove(compressed)]);
}
