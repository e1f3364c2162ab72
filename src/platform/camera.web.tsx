import { useEffect, useEffectEvent, useImperativeHandle } from 'react';
import { Image, View } from 'react-native';

import type { CameraPictureProps } from './camera.types';
import { cameraScenes } from './browser/cameraScenes';
import { canvasToJpeg } from './browser/canvasToJpeg';
import { files, writeFile } from './files.web';

let isBroken = false;
let count = 0;

/** Makes taking photos fail. A camera that is broken when it opens never becomes ready. */
export const setCameraBroken = (next: boolean): void => {
  isBroken = next;
};

/** Draws the scene as a photo, brighter with the torch on. */
async function develop(scene: string, torch: boolean): Promise<string> {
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

function keep(scene: string): string {
  count += 1;
  const path = `${files.cachesDirectory}photo-${count}.jpg`;
  writeFile(path, new Blob([scene], { type: 'image/jpeg' }));
  return path;
}

/** A still picture stands in for what a phone's camera would see. */
export function CameraPicture({ ref, facing, torch, onReady, style }: CameraPictureProps) {
  const scene = cameraScenes[facing];
  const start = useEffectEvent(() => !isBroken && onReady());
  useEffect(() => void start(), []);
  useImperativeHandle(ref, () => ({
    async takePicture() {
      if (isBroken) throw new Error('The camera does not answer');
      return { uri: typeof document === 'undefined' ? keep(scene) : await develop(scene, torch) };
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
