import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Begins a list anew when it is pulled down from its top. It is the `refreshControl` of a scroll view. */
export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  color: string;
  /** The scroll view gives these. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
