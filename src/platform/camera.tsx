import { CameraView } from 'expo-camera';
import { useImperativeHandle, useRef } from 'react';

import type { CameraPictureProps } from './camera.types';

export function CameraPicture({ ref, facing, torch, onReady, style }: CameraPictureProps) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    async takePicture() {
      const photo = await camera.current?.takePictureAsync({ quality: 0.5, exif: true });
      if (!photo) throw new Error('The camera is not ready');
      return photo;
    },
  }));
  // No `autofocus="on"`: an iPhone would focus once and never again. By default it does so whenever necessary.
  return <CameraView ref={camera} enableTorch={torch} facing={facing} mute onCameraReady={onReady} style={style} />;
}
