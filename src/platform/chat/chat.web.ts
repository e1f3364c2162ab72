import { askForFiles } from '../browser/ownFiles';
import type { ChatClient, LocalPicture } from './chat.types';
import { StreamClient } from './StreamClient';

/** Reads the size of a picture before it is sent, so that the layout does not jump when it appears. */
async function pictureOf(file: File): Promise<LocalPicture> {
  const url = URL.createObjectURL(file);
  const image = new Image();
  image.src = url;
  await image.decode();
  return { file, url, width: image.naturalWidth, height: image.naturalHeight };
}

async function choosePictures(): Promise<(LocalPicture | undefined)[]> {
  const files = await askForFiles('image/*');
  return Promise.all(files.map((file) => pictureOf(file).catch(() => undefined)));
}

export const chat: ChatClient = Object.assign(new StreamClient(), { choosePictures });
