import { logException } from '@/api/errors';
import { files } from '@/platform/files';
import { videoCompression } from '@/platform/videoCompression';

interface PickedVideo {
  tempID: number;
  path?: string;
}

/** Named by `tempID`: file names from the photo library cannot be trusted, and may occur twice. */
const temporaryFiles = (tempID: number) => ({
  copy: `${files.cachesDirectory}${tempID}-original.mp4`,
  compressed: `${files.cachesDirectory}${tempID}.mp4`,
});

/** Compresses a video for its upload. Resolves with the path of the smaller file, or null when that failed. */
export async function compressVideo({ media }: { media: PickedVideo }): Promise<string | null> {
  const { copy, compressed } = temporaryFiles(media.tempID);
  try {
    // The encoder cannot open files in an iPhone's photo library, nor Android files with "#" or "%" in their names.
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
