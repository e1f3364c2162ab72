import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { BackHeader } from '@/components/BackHeader';
import { CustomText } from '@/components/CustomText';
import { useTexts } from '@/i18n/useTexts';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { PRODUCT_NAME } from './productName';
import { SettingsFooter } from './SettingsFooter';

/** What the product is for. */
export function AboutUs() {
  const { text, followUs } = useTexts().settings.aboutScreen;

  useEffect(() => {
    void sendEvent({ event: EVENT_NAMES.settings.viewAbout });
  }, []);

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <BackHeader previousScreen={screens.settings} screen={screens.zorvelaInfo} title={PRODUCT_NAME} />
      <ScrollView contentContainerStyle={styles.content}>
        {text.map((paragraph) => (
          <CustomText key={paragraph} style={styles.paragraph}>
            {paragraph}
          </CustomText>
        ))}
        <SettingsFooter followUs={followUs} />
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  content: { gap: 20, paddingHorizontal: 20, paddingTop: 16, paddingBottom: 40 },
  paragraph: { lineHeight: 20, color: COLORS.liquorice.p90 },
});
