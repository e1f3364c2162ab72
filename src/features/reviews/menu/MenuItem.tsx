import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { config } from '@/app/config';
import { CustomText } from '@/components/CustomText';

interface Props {
  text: string;
  /** Without it the row is only a text. */
  onPress?: () => void;
  /** The icon in front of the text. */
  children: ReactNode;
  testID?: string;
}

/** One row of the menu that an author opens on their own post. */
export const MenuItem = ({ text, onPress, children, testID }: Props) => (
  <Pressable accessibilityRole={onPress && 'button'} onPress={onPress} style={styles.row} testID={testID}>
    {children}
    <CustomText style={styles.text}>{text}</CustomText>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: config.colors.lightGrey,
  },
  text: { flex: 1, fontSize: 18 },
});
