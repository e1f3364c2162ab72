import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface CameraHandle {
  /** Takes a photo of medium quality, turned upright. Resolves with its file. */
  takePicture(): Promise<{ uri: string }>;
}

/** The live picture of a camera. It records no sound. */
export interface CameraPictureProps {
  ref?: Ref<CameraHandle>;
  facing: 'back' | 'front';
  torch: boolean;
  /** Called once photos can be taken. Any sooner, some phones never answer, and others crash the app. */
  onReady: () => void;
  style?: StyleProp<ViewStyle>;
}
