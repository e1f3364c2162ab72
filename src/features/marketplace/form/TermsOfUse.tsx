import { StyleSheet } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { gapBetween } from '@/i18n/joinWords';
import { useAppNavigation } from '@/navigation/useAppNavigation';

/** A sentence in fine print, followed by the link to the terms of use. */
export function TermsOfUse({ text }: { text: string }) {
  const { t } = useTranslation('salesPostForm');
  const navigation = useAppNavigation();
  const open = () => navigation.push('WebViewContainer', { uri: config.app.marketplaceTermsOfUseURL });
  return (
    <CustomText style={styles.line}>
      {text + gapBetween(text, t('termsOfUse'))}
      <CustomText accessibilityRole="link" onPress={open} style={[styles.line, styles.link]}>
        {t('termsOfUse')}
      </CustomText>
    </CustomText>
  );
}

const styles = StyleSheet.create({
  line: { fontSize: 12, lineHeight: 18, color: COLORS.liquorice.p80 },
  link: { color: COLORS.tangerine.p100, textDecorationLine: 'underline' },
});
