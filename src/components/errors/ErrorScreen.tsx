import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { useTranslation } from '@/i18n/i18n';

import { Button } from '../Button';
import { CustomText } from '../CustomText';

interface Props {
  onRetry: () => void;
  /** What went wrong, if it was not the connection. */
  title?: string;
  details?: string;
}

/** Shown in place of a screen or web page that has failed, with a button to try again. */
export function ErrorScreen({ onRetry, title, details }: Props) {
  const { t } = useTranslation('webview.error');
  return (
    <View style={styles.view}>
      <CustomText accessibilityRole="header" style={styles.title}>
        {title ?? t('message')}
      </CustomText>
      <CustomText style={styles.details}>{details ?? t('details')}</CustomText>
      <Button contentStyle={styles.button} onPress={onRetry} text={t('tryAgain')} type="secondary" />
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
  title: { fontSize: 24, lineHeight: 32, textAlign: 'center' },
  button: { paddingHorizontal: 16 },
  details: { fontFamily: FONTS.Montserrat[400], fontSize: 14, lineHeight: 20, textAlign: 'center' },
});
