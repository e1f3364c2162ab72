import { useEffect, useEffectEvent, useImperativeHandle } from 'react';
import { Image, View } from 'react-native';

import type { CameraPictureProps } from './camera.types';
import { cameraScenes } from './browser/cameraScenes';
import { canvasToJpeg } from './browser/canvasToJpeg';
import { files, writeFile } from './files.web';

let isCameraBroken = false;
let photoCount = 0;

/** Makes taking photos fail. A camera that is broken when it opens never becomes ready. */
export const setCameraBroken = (next: boolean): void => {
  isCameraBroken = next;
};

/** Draws the scene as a photo, brighter with the torch on. */
async function drawPhoto(scene: string, torch: boolean): Promise<string> {
  const picture = new window.Image();
  picture.src = scene;
  await picture.decode();
  const canvas = document.createElement('canvas');
  canvas.width = picture.naturalWidth;
  canvas.height = picture.naturalHeight;
  const context = canvas.getContext('2d');
  if (context) context.filter = torch ? 'brightness(1.15)' : 'none';
  context?.drawImage(picture, 0, 0);
  return URL.createObjectURL(await canvasToJpeg(canvas, 0.5));
}

/** Tests cannot draw, so the file of their photo holds the address of the scene. */
function writePhoto(scene: string): string {
  photoCount += 1;
  const path = `${files.cachesDirectory}photo-${photoCount}.jpg`;
  writeFile(path, new Blob([scene], { type: 'image/jpeg' }));
  return path;
}

/** A still picture stands in for what a phone's camera would see. */
export function CameraPicture({ ref, facing, torch, onReady, style }: CameraPictureProps) {
  const scene = cameraScenes[facing];
  const reportReady = useEffectEvent(() => !isCameraBroken && onReady());
  useEffect(() => void reportReady(), []);
  useImperativeHandle(ref, () => ({
    async takePicture() {
      if (isCameraBroken) throw new Error('The camera does not answer');
      return { uri: typeof document === 'undefined' ? writePhoto(scene) : await drawPhoto(scene, torch) };
    },
  }));
  return (
    <View style={style}>
      <Image
        resizeMode="cover"
        source={{ uri: scene }}
        style={{ flex: 1, ...(torch && { filter: [{ brightness: 1.15 }] }) }}
      />
    </View>
  );
}
