/*
 * Draws one tab in one of two looks, depending on `isActive`. It does not remember a selection:
 * the parent has to react to `onPress` and pass the new `isActive`.
 */
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, TouchableOpacity, View } from 'react-native';

import { containerStyle, labelStyle } from './buttonLooks';
import { CustomText } from './CustomText';
import { tabState } from './toggleState';

interface Props {
  label: string;
  isActive: boolean;
  onPress: () => void;
  /**
   * Measures the touch area, not the visible pill inside it.
   */
  onLayout?: (event: LayoutChangeEvent) => void;
  /**
   * The height of the visible pill only. The touch area stays 44 high, so the default of 32 leaves
   * 6 above and 6 below.
   */
  height?: number;
  testID?: string;
  /** A mark on the pill. */
  children?: ReactNode;
}

/** The button for one section of a page, with the margin to the next one. */
export const SectionPill = ({ label, isActive, onPress, onLayout, height = 32, testID, children }: Props) => {
  const look = isActive ? 'primary' : 'outlined';
  return (
    <TouchableOpacity
      {...tabState(isActive)}
      onLayout={onLayout}
      onPress={onPress}
      style={styles.touchable}
      testID={testID}
    >
      <View style={[styles.pill, containerStyle(look), { height }]}>
        <CustomText style={[styles.label, labelStyle(look)]}>{label}</CustomText>
        {children}
      </View>
    </TouchableOpacity>
  );
};

/**
 * The radius of 16 is half of the default height of 32, which makes the ends semicircles. With a
 * height of 40, the ends keep a straight piece of 8.
 */
const styles = StyleSheet.create({
  touchable: { height: 44, justifyContent: 'center', marginRight: 8 },
  pill: {
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 16,
  },
  label: { fontSize: 14 },
});
