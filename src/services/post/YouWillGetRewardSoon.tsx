/*
 * Shows a white, rounded card with one centred, translated sentence; the sparkle is added here, so
 * a translation with its own would show two, and whoever renders the card decides when it appears
 * and goes.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';

export function YouWillGetRewardSoon() {
  const { t } = useTranslation();
  return (
    <View style={styles.card} testID="reward-soon-toast">
      <CustomText style={styles.text}>{`${t('impact.youWillGetRewardSoon.message')} ✨`}</CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    margin: 8,
    padding: 16,
    borderRadius: 8,
    backgroundColor: COLORS.white,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.15)',
  },
  text: { fontFamily: FONTS.Montserrat[600], textAlign: 'center' },
});
