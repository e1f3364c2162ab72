import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { useTranslation } from '@/i18n/i18n';

import { Button } from '../Button';
import { CustomText } from '../CustomText';
import { ErrorScreen } from '../errors/ErrorScreen';

interface Props {
  handleRefresh: () => void;
  /** For a page that is only a strip of a screen, with room for one line. */
  isStrip?: boolean;
}

/** Shown in place of a web page that cannot be loaded. */
export function SeamlessWebViewError({ handleRefresh, isStrip = false }: Props) {
  const { t } = useTranslation('webview.error');
  if (!isStrip) return <ErrorScreen onRetry={handleRefresh} />;
  return (
    <View style={styles.strip}>
      <CustomText style={styles.message}>{t('message')}</CustomText>
      <Button contentStyle={styles.button} onPress={handleRefresh} text={t('tryAgain')} type="secondary" />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    paddingHorizontal: 16,
    backgroundColor: COLORS.white,
  },
  message: { flexShrink: 1, lineHeight: 20 },
  button: { paddingHorizontal: 16 },
});
