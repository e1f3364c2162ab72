import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';

export interface LoadedPicture {
  /** As large as it is itself. */
  source: { width: number; height: number };
}

export interface ImageProps {
  /** The picture's address. */
  source?: string | null;
  contentFit?: 'cover' | 'contain';
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
  /** In a recycled row: whatever has another key never shows through, not even while the next picture loads. */
  recyclingKey?: string | null;
  onLayout?: (event: LayoutChangeEvent) => void;
  onLoadStart?: () => void;
  onLoad?: (picture: LoadedPicture) => void;
  onError?: () => void;
}
