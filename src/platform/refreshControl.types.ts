import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Pull to refresh: the `refreshControl` of a scroll view. */
export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  color: string;
  /** Set by the scroll view. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
