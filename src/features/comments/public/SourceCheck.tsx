import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { CheckIcon } from '@/components/icons/CheckIcon';

const color = config.colors.omnivore;

/** Shown in place of a member's picture where a business has written something. */
export const SourceCheck = ({ diameter = 36 }: { diameter?: number }) => (
  <View
    accessibilityLabel="verifiedCheckmark"
    style={[styles.ring, { width: diameter, height: diameter, borderRadius: diameter / 2 }]}
  >
    <CheckIcon color={color} height={18} width={18} />
  </View>
);

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center', borderColor: color, borderWidth: 2 },
});
