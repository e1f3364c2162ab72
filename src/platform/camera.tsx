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
  // It focuses whenever it needs to; told to have its autofocus "on", an iPhone does so once and never again.
  return <CameraView ref={camera} enableTorch={torch} facing={facing} mute onCameraReady={onReady} style={style} />;
}
