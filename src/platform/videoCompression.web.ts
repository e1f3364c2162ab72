import { files, writeFile } from './files.web';
import type { VideoCompression } from './videoCompression.types';

type Outcome = 'works' | 'fails' | 'writes nothing';

let outcome: Outcome = 'works';
let duration = typeof document === 'undefined' ? 0 : 1500;

/** How the next compressions end, and how long they take in milliseconds. */
export function setCompression(next: Outcome, milliseconds = duration): void {
  outcome = next;
  duration = milliseconds;
}

/** A browser has no encoder for this: after a wait, the copy is the video itself. */
export const videoCompression: VideoCompression = {
  async compress({ input, output }) {
    await new Promise((resolve) => setTimeout(resolve, duration));
    if (outcome === 'fails') throw new Error('The video cannot be compressed');
    if (outcome === 'writes nothing') writeFile(output, new Blob([]));
    else await files.copy(input, output);
  },
};
