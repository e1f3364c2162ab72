import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { useAppTheme } from '@/app/theme';

import { LiveText } from '../LiveText';

interface Props {
  /** Says what is wrong, if anything. */
  children?: string | null;
  style?: StyleProp<TextStyle>;
}

/** The line below a field that says what is wrong with it. */
export function ErrorLine({ children, style }: Props) {
  const { colors } = useAppTheme();
  return <LiveText style={[styles.line, { color: colors.error }, style]}>{children}</LiveText>;
}

const styles = StyleSheet.create({
  // An empty line takes up its space as well, so that nothing jumps when a message appears.
  line: { minHeight: 20, marginBottom: 8, paddingTop: 4, paddingHorizontal: 12, fontSize: 12, lineHeight: 16 },
});
