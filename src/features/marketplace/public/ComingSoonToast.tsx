/*
 * Shows a card with a check icon, a title and a message, and passes the same words to
 * `useAnnouncement`. It has no props, timer or close button, so whoever renders it decides how
 * long it stays.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { CommunityIcon } from '@/components/icons/CommunityIcon';
import { useAnnouncement } from '@/components/useAnnouncement';
import { useTranslation } from '@/i18n/i18n';

/** Thanks people for telling what they would like to sell. */
export function ComingSoonToast() {
  const { t } = useTranslation('salesPost.comingSoonToast');
  // Title and message are joined into one string, so that they form a single announcement.
  useAnnouncement(`${t('title')} ${t('message')}`);
  return (
    <View style={styles.card}>
      <CommunityIcon accessibilityLabel="thank you icon" color={COLORS.pesto.p100} name="check-circle" size={24} />
      <View style={styles.words}>
        <CustomText style={styles.title}>{t('title')}</CustomText>
        <CustomText style={styles.message}>{t('message')}</CustomText>
      </View>
    </View>
  );
}

/**
 * `flex: 1` on `words` gives the texts the width that the icon leaves, so a long message wraps
 * inside the card.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    margin: 8,
    padding: 16,
    backgroundColor: COLORS.purchaseSuccessToastBackgroundColor,
    borderColor: COLORS.pesto.p100,
    borderRadius: 5,
    borderWidth: 1,
  },
  words: { flex: 1, gap: 4 },
  title: { fontFamily: FONTS.Montserrat[600] },
  message: { lineHeight: 20 },
});
