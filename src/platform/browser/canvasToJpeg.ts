import { readFile } from '../files.web';

/** Converts a canvas to a JPEG. Without `toBlob`, which may wait for seconds until the browser is idle. */
export const canvasToJpeg = (canvas: HTMLCanvasElement, quality: number): Promise<Blob> =>
  readFile(canvas.toDataURL('image/jpeg', quality));
