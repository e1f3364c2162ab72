import { ActivityIndicator } from 'react-native-paper';

import { COLORS } from '@/app/constants/colors';

const KIT_SIZE = 24;

interface Props {
  color?: string;
  size?: number;
}

export function Loading({ color = COLORS.white, size = KIT_SIZE }: Props) {
  return (
    <ActivityIndicator
      accessibilityLabel="loading"
      color={color}
      style={{ transform: [{ scale: size / KIT_SIZE }] }}
      testID="loader"
    />
  );
}
