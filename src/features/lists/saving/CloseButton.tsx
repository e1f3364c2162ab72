import { Pressable, StyleSheet } from 'react-native';

import { CloseIcon } from '@/components/icons/CloseIcon';

/** Closes a screen on which a list is chosen, from the left side of its `Header`. */
export const CloseButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable accessibilityLabel="close" accessibilityRole="button" onPress={onPress} style={styles.button}>
    <CloseIcon height={24} width={24} />
  </Pressable>
);

const styles = StyleSheet.create({ button: { width: 48, height: 48, justifyContent: 'center' } });
