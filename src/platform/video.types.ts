import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoProps {
  /** An address, or a file of the app. */
  source: string | number;
  /** Shown until the first frame is there. */
  poster?: string;
  /** Whether the picture is cut to fill the area, or shown whole. */
  fit?: 'cover' | 'contain';
  muted?: boolean;
  controls?: boolean;
  /** Whether it goes on while the app is in the background. */
  playsInBackground?: boolean;
  /** Times are in seconds. */
  onLoad?: (event: { duration: number }) => void;
  onProgress?: (event: { currentTime: number }) => void;
  onSeek?: (event: { currentTime: number }) => void;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Limits the size of the video cache. Call it when no video is about to start, such as when the app is left. */
export type LimitVideoCache = () => void;
