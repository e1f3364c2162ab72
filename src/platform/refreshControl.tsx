/*
 * Gives the one `color` to Android as `colors` and to iOS as `tintColor`.
 */
import { RefreshControl as NativeRefreshControl } from 'react-native';

import type { RefreshControlProps } from './refreshControl.types';

export const RefreshControl = ({ color, ...props }: RefreshControlProps) => (
  <NativeRefreshControl colors={[color]} tintColor={color} {...props} />
);
