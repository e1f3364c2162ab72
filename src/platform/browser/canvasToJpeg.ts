import { readFile } from '../files.web';

/** Converts a canvas to a JPEG. `toBlob` could do it, too, but may wait for seconds until the browser is idle. */
export const canvasToJpeg = (canvas: HTMLCanvasElement, quality: number): Promise<Blob> =>
  readFile(canvas.toDataURL('image/jpeg', quality));
