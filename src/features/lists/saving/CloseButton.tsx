import { Pressable, StyleSheet } from 'react-native';

import { CloseIcon } from '@/components/icons/CloseIcon';

/** The way out of a choice, for the left side of a `Header`. */
export const CloseButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable accessibilityLabel="close" accessibilityRole="button" onPress={onPress} style={styles.button}>
    <CloseIcon height={24} width={24} />
  </Pressable>
);

const styles = StyleSheet.create({ button: { width: 48, height: 48, justifyContent: 'center' } });
