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
  /** Before that no picture can be taken: some phones would never answer, others end the app. */
  onReady: () => void;
  style?: StyleProp<ViewStyle>;
}
