import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';

export interface LoadedPicture {
  /** The size of the file itself, in pixels, and not of the view. */
  source: { width: number; height: number };
}

export interface ImageProps {
  /** The picture's address. */
  source?: string | null;
  contentFit?: 'cover' | 'contain';
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
  /** For recycled rows: as soon as the key changes, the old picture disappears, even while the next one loads. */
  recyclingKey?: string | null;
  onLayout?: (event: LayoutChangeEvent) => void;
  onLoadStart?: () => void;
  onLoad?: (picture: LoadedPicture) => void;
  onError?: () => void;
}
