import { readFile } from '../files.web';

/** What a canvas shows, as a JPEG. Its own `toBlob` waits for up to some seconds until the browser has nothing else to do. */
export const photoOf = (canvas: HTMLCanvasElement, quality: number): Promise<Blob> =>
  readFile(canvas.toDataURL('image/jpeg', quality));
