/*
 * Fills the screen with a short message and a link that calls `goBack`, leaving the navigation to
 * its parent.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';

/** Shown when no review is being edited, or nobody is logged in. */
export function NoReview({ goBack }: { goBack: () => void }) {
  // With this namespace the keys need no `review.` prefix.
  const { t } = useTranslation('review');
  return (
    <View style={styles.page}>
      <CustomText>{t('notFound')}</CustomText>
      <Pressable accessibilityRole="button" onPress={goBack} style={styles.link}>
        <CustomText style={styles.linkText}>{t('goBack')}</CustomText>
      </Pressable>
    </View>
  );
}

/**
 * The minimum height keeps the link easy to tap although its text is only one short line.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16, backgroundColor: COLORS.white },
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  linkText: { fontFamily: FONTS.Montserrat[600], color: config.colors.omnivore },
});
