import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { useTranslation } from '@/i18n/i18n';

import { Button } from '../Button';
import { CustomText } from '../CustomText';

/** In place of a page that does not come. */
export function SeamlessWebViewError({ handleRefresh }: { handleRefresh: () => void }) {
  const { t } = useTranslation('webview.error');
  return (
    <View style={styles.view}>
      <CustomText accessibilityRole="header" style={styles.message}>
        {t('message')}
      </CustomText>
      <CustomText style={styles.details}>{t('details')}</CustomText>
      <Button contentStyle={styles.button} onPress={handleRefresh} text={t('tryAgain')} type="secondary" />
    </View>
  );
}

const styles = StyleSheet.create({
  view: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    paddingHorizontal: 24,
    backgroundColor: COLORS.white,
  },
  message: { fontSize: 24, lineHeight: 32, textAlign: 'center' },
  button: { paddingHorizontal: 16 },
  details: { fontFamily: FONTS.Montserrat[400], fontSize: 14, lineHeight: 20, textAlign: 'center' },
});
