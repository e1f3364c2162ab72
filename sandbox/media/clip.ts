import { readFileSync } from 'node:fs';
import path from 'node:path';

const read = (file: string) => new Uint8Array(readFileSync(path.join(__dirname, file)));

let video: Uint8Array<ArrayBuffer> | undefined;
let still: Uint8Array<ArrayBuffer> | undefined;

/** Six seconds of noodle soup, 360 by 480, recorded from a drawing. */
export const clip = {
  duration: 6,
  width: 360,
  height: 480,
  get video() {
    return (video ??= read('noodles.mp4'));
  },
  /** Its first frame. */
  get still() {
    return (still ??= read('noodles.jpg'));
  },
};

/** The record of a video that is this clip, under a name of its own. */
export function videoOf(name: string) {
  const path = `sandbox://media/video/upload/v1/posts/${name}`;
  const { duration, width, height } = clip;
  const video = { path: `${path}.mp4`, duration, width, height, fileSize: 143_789, format: 'mp4' };
  return { path: `${path}.jpg`, public_id: `posts/${name}`, type: 'video/mp4', video };
}
