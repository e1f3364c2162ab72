/*
 * Draws a coloured band with two lines of text and hands each press to the callback from its
 * parent; it neither navigates nor reports anything itself. The whole band is one button, so a
 * press on either line counts.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';
import { useTranslation } from '@/i18n/i18n';

/** A link to the form that asks for a missing restaurant. */
export function AddRestaurantPrompt({ openAddRestaurantModal }: { openAddRestaurantModal: () => void }) {
  const { t } = useTranslation('addRestaurant');
  return (
    <Pressable accessibilityRole="button" onPress={openAddRestaurantModal} style={styles.band}>
      <CustomText style={styles.text}>{t('didNotFind')}</CustomText>
      <View style={styles.line}>
        <CustomText style={[styles.text, styles.request]}>{t('request')}</CustomText>
        <ChevronRightIcon color={COLORS.white} height={16} width={16} />
      </View>
    </Pressable>
  );
}

/**
 * The margin of -16 in band relies on a parent that is inset by 16, so the two must change
 * together. The band's own padding of 16 brings the text back in line. Where text and request are
 * combined, request comes second and adds just the heavier font.
 */
const styles = StyleSheet.create({
  // From edge to edge of the screen.
  band: {
    alignItems: 'center',
    gap: 4,
    marginTop: 16,
    marginHorizontal: -16,
    padding: 16,
    backgroundColor: COLORS.tangerine.p100,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1, lineHeight: 20, textAlign: 'center', color: COLORS.white },
  request: { fontFamily: FONTS.Montserrat[600] },
});
