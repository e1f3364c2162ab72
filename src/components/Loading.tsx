import { ActivityIndicator } from 'react-native';

import { COLORS } from '@/app/constants/colors';

/** The size, in points, in which the system draws a small indicator. */
const SIZE = 20;

interface Props {
  color?: string;
  size?: number;
}

export const Loading = ({ color = COLORS.white, size = 24 }: Props) => (
  <ActivityIndicator
    accessibilityLabel="loading"
    color={color}
    size="small"
    style={{ transform: [{ scale: size / SIZE }] }}
    testID="loader"
  />
);
