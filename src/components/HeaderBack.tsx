/*
 * Hands each press to `onPressHandler` and does nothing else: unlike the header's own back button,
 * it neither navigates nor tells analytics.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';

import { ChevronLeftIcon } from './icons/ChevronLeftIcon';

/** The back button, for the left side of a `Header`. */
export const HeaderBack = ({ onPressHandler }: { onPressHandler: () => void }) => (
  <TouchableOpacity accessibilityLabel="back" accessibilityRole="button" onPress={onPressHandler} style={styles.button}>
    <ChevronLeftIcon height={24} width={24} />
  </TouchableOpacity>
);

/**
 * Centres the chevron vertically only, so it stays at the edge.
 */
const styles = StyleSheet.create({ button: { width: 48, height: 48, justifyContent: 'center' } });
