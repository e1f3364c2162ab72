import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { useTranslation } from '@/i18n/i18n';

import { CustomText } from './CustomText';

interface Props {
  retry: () => void;
  /** What went wrong, where more can be said than that something did. */
  text?: string;
}

/** Says that a list could not be had, and asks for it again. */
export function Retry({ retry, text }: Props) {
  const { t } = useTranslation('activity');
  return (
    <View style={styles.failure}>
      <CustomText style={styles.text}>{text ?? t('error')}</CustomText>
      <Pressable accessibilityRole="button" onPress={retry} style={styles.button}>
        <CustomText style={styles.buttonText}>{t('retryButton')}</CustomText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { alignItems: 'center', paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
  text: { textAlign: 'center' },
  button: { minWidth: 88, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontFamily: FONTS.Montserrat[600], color: COLORS.tangerine.p125 },
});
