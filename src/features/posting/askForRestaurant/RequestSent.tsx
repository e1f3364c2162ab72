/*
 * Fills the space above the close button with a centred picture, a heading and two lines of text.
 * The last line is put together from a translation, the restaurant's name and a full stop, so the
 * translation has to read well with the name at its end.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Picture } from '@/components/Picture';
import { useTranslation } from '@/i18n/i18n';

/** Shown once the request for a restaurant was sent. */
export function RequestSent({ restaurant }: { restaurant: string }) {
  const { t } = useTranslation('addRestaurant');
  // The picture is a square that follows the window: 212 on a width of 400. The hook renders again
  // when the width changes, for instance on rotation.
  const size = 0.53 * useWindowDimensions().width;
  return (
    <View style={styles.page}>
      <Picture name="add_restaurant_submission" style={{ width: size, height: size }} />
      <CustomText accessibilityRole="header" style={styles.title}>
        {t('submitSuccessHead')}
      </CustomText>
      <CustomText style={styles.text}>{t('submitSuccessBody')}</CustomText>
      <CustomText style={styles.text}>{`${t('submitSuccessFoot')} ${restaurant}.`}</CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, paddingHorizontal: 32 },
  title: {
    fontFamily: FONTS.Montserrat[700],
    fontSize: 20,
    lineHeight: 26,
    textAlign: 'center',
    color: COLORS.liquorice.p100,
  },
  text: { lineHeight: 20, textAlign: 'center', color: COLORS.liquorice.p80 },
});
