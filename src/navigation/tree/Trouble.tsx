/*
 * Fills the screen with a title, an explanation and a button to try again. It keeps no state: the
 * caller decides when to show it and what a retry does.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';

/**
 * `title` and `details` are shown as they come, so the caller has to translate them. Only the
 * button's text is looked up here.
 */
interface Props {
  title: string;
  details: string;
  onRetry: () => void;
  /**
   * Stays at the top, below the safe area, and the message is centred in the height that is left.
   */
  header?: ReactNode;
}

/** In place of a screen that cannot be shown. */
export function Trouble({ title, details, onRetry, header }: Props) {
  const { t } = useTranslation();
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      {header}
      <View style={styles.middle}>
        <CustomText style={styles.title}>{title}</CustomText>
        <CustomText style={styles.details}>{details}</CustomText>
        <Button onPress={onRetry} text={t('webview.error.tryAgain')} />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  title: { fontFamily: FONTS.Montserrat[600], fontSize: 16, textAlign: 'center' },
  details: { marginTop: 8, marginBottom: 24, textAlign: 'center' },
});
