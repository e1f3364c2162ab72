/*
 * Crops in one of two ways, depending on whether there is a page. In a browser, the part chosen in
 * the dialog is drawn at the requested size, and the result is an object URL. Without a page, the
 * unchanged picture goes into the in-memory file store under a numbered path. Either way,
 * cancelling gives null.
 */
import type { Crop, CroppedImage, CropRequest } from './crop.types';
import { showCropDialog } from './browser/cropDialog';
import { canvasToJpeg } from './browser/canvasToJpeg';
import { files, readFile, writeFile } from './files.web';

let isCancelled = false;
let cropCount = 0;

/** Makes the person cancel the next crops, for tests. */
export const setCropCancelled = (next: boolean): void => {
  isCancelled = next;
};

async function cutOut(request: CropRequest): Promise<Blob | null> {
  const chosen = await showCropDialog(request);
  if (!chosen) return null;
  const { picture, ...part } = chosen;
  const canvas = document.createElement('canvas');
  canvas.width = request.width;
  canvas.height = request.height;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser cannot draw');
  // JPEG knows no transparency; it would turn black.
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.imageSmoothingQuality = 'high';
  // Scales the chosen part to fill the canvas; a part with other proportions than the request
  // would come out distorted.
  context.drawImage(picture, part.x, part.y, part.width, part.height, 0, 0, canvas.width, canvas.height);
  return canvasToJpeg(canvas, 0.85);
}

/** Tests cannot draw, so their cropped picture is the whole one. */
async function readWhole({ path }: CropRequest): Promise<Blob | null> {
  // Reading comes before the check, so an unreadable picture rejects even when cancelling is set.
  const whole = await readFile(path);
  return isCancelled ? null : whole;
}

const resultOf = ({ size }: Blob, path: string, { width, height }: CropRequest): CroppedImage => ({
  path,
  mime: 'image/jpeg',
  width,
  height,
  size,
  modificationDate: String(Math.floor(Date.now() / 1000)),
});

export const crop: Crop = async (request) => {
  if (typeof document !== 'undefined') {
    const image = await cutOut(request);
    return image && resultOf(image, URL.createObjectURL(image), request);
  }
  const image = await readWhole(request);
  if (!image) return null;
  // Gives each result its own path, starting with "crop-1.jpg"; a cancelled crop uses up no
  // number.
  cropCount += 1;
  const path = `${files.cachesDirectory}crop-${cropCount}.jpg`;
  writeFile(path, image);
  return resultOf(image, path, request);
};
