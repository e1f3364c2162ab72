import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface CameraHandle {
  /** Takes a photo of middling quality, turned upright; answers its file. */
  takePicture(): Promise<{ uri: string }>;
}

/** The live picture of a camera. It records no sound. */
export interface CameraPictureProps {
  ref?: Ref<CameraHandle>;
  facing: 'back' | 'front';
  torch: boolean;
  style?: StyleProp<ViewStyle>;
}
