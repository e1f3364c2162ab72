import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

interface Props {
  label: string;
  onPress: () => void;
  testID: string;
  /** The icon. */
  children: ReactNode;
}

/** An icon button in the header of the viewer's own profile. */
export const IconAction = ({ label, ...pressable }: Props) => (
  <Pressable {...pressable} accessibilityLabel={label} accessibilityRole="button" hitSlop={2} style={styles.button} />
);

const styles = StyleSheet.create({
  button: { minWidth: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
