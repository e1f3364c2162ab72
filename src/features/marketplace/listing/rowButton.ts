import type { ViewStyle } from 'react-native';

/** The style of the buttons under a listing, which share the width of their row equally. */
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
