import type { LibraryItem } from '../photoLibrary.types';
import { canvasToJpeg } from './canvasToJpeg';

const THUMBNAIL_SIZE = 240;

interface Drawable {
  source: HTMLImageElement | HTMLVideoElement;
  width: number;
  height: number;
  duration?: number;
}

/** A small copy, so that a grid of photos does not hold all of them in full size. */
async function thumbnailOf({ source, width, height }: Drawable): Promise<string> {
  const scale = THUMBNAIL_SIZE / Math.min(width, height);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  canvas.getContext('2d')?.drawImage(source, 0, 0, canvas.width, canvas.height);
  return URL.createObjectURL(await canvasToJpeg(canvas, 0.8));
}

async function openPhoto(uri: string): Promise<Drawable> {
  const source = new Image();
  source.crossOrigin = 'anonymous';
  source.src = uri;
  await source.decode();
  return { source, width: source.naturalWidth, height: source.naturalHeight };
}

async function openVideo(uri: string): Promise<Drawable> {
  const source = document.createElement('video');
  source.muted = true;
  source.preload = 'auto';
  source.src = uri;
  await new Promise((resolve, reject) => {
    source.onloadeddata = resolve;
    source.onerror = () => reject(new Error('This browser cannot play the video'));
  });
  return { source, width: source.videoWidth, height: source.videoHeight, duration: source.duration };
}

/** Describes a file as an item of a phone's photo library. Rejects when the browser cannot show the file. */
export async function libraryItemOf(file: Blob & { name?: string }): Promise<LibraryItem> {
  const uri = URL.createObjectURL(file);
  const isVideo = file.type.startsWith('video/');
  try {
    const media = await (isVideo ? openVideo(uri) : openPhoto(uri));
    const { width, height, duration } = media;
    return {
      // Cropping makes a JPEG of every photo.
      type: isVideo ? file.type : 'image/jpeg',
      timestamp: Math.floor(Date.now() / 1000),
      image: {
        uri,
        thumbnail: await thumbnailOf(media),
        filename: file.name,
        fileSize: file.size,
        width,
        height,
        ...(duration !== undefined && { playableDuration: Number.isFinite(duration) ? duration : 0 }),
      },
    };
  } catch (error) {
    URL.revokeObjectURL(uri);
    throw error;
  }
}

/** Lets the person choose files of these types. Resolves with an empty list when they cancel. */
export function askForFiles(accept: string): Promise<File[]> {
  const input = document.createElement('input');
  input.type = 'file';
  input.multiple = true;
  input.accept = accept;
  return new Promise((resolve) => {
    input.addEventListener('change', () => resolve([...(input.files ?? [])]));
    input.addEventListener('cancel', () => resolve([]));
    input.click();
  });
}
