import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { Loading } from '@/components/Loading';
import { usePictureChange } from '@/platform/usePictureChange';

/** Covers the form while the seller's account is being checked. The form stays mounted and keeps what was typed. */
export function SalesPostFormLoading() {
  usePictureChange(true);
  return (
    <View accessibilityLabel="salesPostOnboardingStripe" accessible style={styles.cover}>
      <Loading color={COLORS.tangerine.p100} size={48} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.white },
});
