import type { ViewStyle } from 'react-native';

/** Each takes the same share of the row under a listing. */
export const rowButton: ViewStyle = {
  flex: 1,
  minHeight: 44,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 8,
  paddingHorizontal: 12,
  paddingVertical: 8,
  borderRadius: 4,
};
