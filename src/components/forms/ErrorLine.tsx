import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { useAppTheme } from '@/app/theme';

import { LiveText } from '../LiveText';

interface Props {
  /** What is wrong, if anything. */
  children?: string | null;
  style?: StyleProp<TextStyle>;
}

/** Says below a field what is wrong with it. */
export function ErrorLine({ children, style }: Props) {
  const { colors } = useAppTheme();
  return <LiveText style={[styles.line, { color: colors.error }, style]}>{children}</LiveText>;
}

const styles = StyleSheet.create({
  // Takes up its space even while it is empty, so that nothing jumps when a message appears.
  line: { minHeight: 20, marginBottom: 8, paddingTop: 4, paddingHorizontal: 12, fontSize: 12, lineHeight: 16 },
});
