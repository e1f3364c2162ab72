import { useEffect } from 'react';
import { AccessibilityInfo, StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { useAppTheme } from '@/app/theme';
import { device } from '@/platform/device';

import { CustomText } from '../CustomText';

interface Props {
  /** Nothing is wrong without one. */
  children?: string | null;
  style?: StyleProp<TextStyle>;
}

/** Says below a field what is wrong with it, also to those who hear the screen. */
export function ErrorLine({ children, style }: Props) {
  const { colors } = useAppTheme();

  useEffect(() => {
    // The other systems read live regions out by themselves.
    if (children && device.os === 'ios') AccessibilityInfo.announceForAccessibility(children);
  }, [children]);

  return (
    <CustomText accessibilityLiveRegion="polite" style={[styles.line, { color: colors.error }, style]}>
      {children}
    </CustomText>
  );
}

const styles = StyleSheet.create({
  // Keeps its room while it is empty, so that nothing jumps when a message comes.
  line: { minHeight: 20, marginBottom: 8, paddingTop: 4, paddingHorizontal: 12, fontSize: 12, lineHeight: 16 },
});
