import { RefreshControl as ToolkitControl } from 'react-native';

import type { RefreshControlProps } from './refreshControl.types';

export const RefreshControl = ({ color, ...props }: RefreshControlProps) => (
  <ToolkitControl colors={[color]} tintColor={color} {...props} />
);
