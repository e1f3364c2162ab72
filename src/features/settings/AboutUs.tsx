import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { Header } from '@/components/Header';
import { HeaderBack } from '@/components/HeaderBack';
import type { ScreenProps } from '@/navigation/routes';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { PRODUCT_NAME } from './productName';
import { SettingsFooter } from './SettingsFooter';
import { useSettingsTexts } from './useSettingsTexts';

/** What the product is for. */
export function AboutUs({ navigation }: Pick<ScreenProps<'AboutUs'>, 'navigation'>) {
  const { text, followUs } = useSettingsTexts().aboutScreen;

  useEffect(() => {
    void sendEvent({ event: EVENT_NAMES.settings.viewAbout });
  }, []);

  const goBack = () => {
    void sendEvent({
      event: EVENT_NAMES.navigation.tapBack,
      data: { source_screen: screens.zorvelaInfo, destination_screen: screens.settings },
    });
    navigation.goBack();
  };

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header leftComponent={<HeaderBack onPressHandler={goBack} />} title={PRODUCT_NAME} />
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
