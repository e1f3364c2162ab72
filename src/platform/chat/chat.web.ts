import { askForFiles } from '../browser/ownFiles';
import type { ChatClient, LocalPicture } from './chat.types';
import { StreamClient } from './StreamClient';

/** Its size is known before it is sent, so that nothing jumps when it is shown. */
async function pictureOf(file: File): Promise<LocalPicture> {
  const url = URL.createObjectURL(file);
  const image = new Image();
  image.src = url;
  await image.decode();
  return { file, url, width: image.naturalWidth, height: image.naturalHeight };
}

async function choosePictures(): Promise<LocalPicture[]> {
  const files = await askForFiles('image/*');
  const pictures = await Promise.allSettled(files.map(pictureOf));
  return pictures.flatMap((picture) => (picture.status === 'fulfilled' ? picture.value : []));
}

export const chat: ChatClient = Object.assign(new StreamClient(), { choosePictures });
