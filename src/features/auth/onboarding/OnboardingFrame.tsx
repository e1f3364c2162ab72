import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Trans, useTranslation } from '@/i18n/i18n';

interface Props {
  /** The group of texts under "onboarding". */
  texts: 'interests' | 'hashtags';
  children: ReactNode;
}

/** The background and headline of both questions that a new member is asked. */
export function OnboardingFrame({ texts, children }: Props) {
  const { t } = useTranslation();
  return (
    <LinearGradient
      colors={['#ffffff', '#ffffff', '#f0eff1']}
      // The gradient runs at 168 degrees.
      end={{ x: 0.6, y: 1 }}
      locations={[0, 0.5, 1]}
      start={{ x: 0.4, y: 0 }}
      style={styles.screen}
    >
      <SafeAreaView style={styles.screen}>
        <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
          <CustomText accessibilityRole="header" style={styles.header}>
            <Trans
              components={{ strong: <CustomText style={[styles.header, styles.strong]} /> }}
              i18nKey={`onboarding.${texts}.header`}
            />
          </CustomText>
          <CustomText style={styles.subHeader}>{t(`onboarding.${texts}.subHeader`)}</CustomText>
          {children}
        </ScrollView>
      </SafeAreaView>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 32 },
  header: { fontFamily: FONTS.Montserrat[800], fontSize: 38, lineHeight: 44, color: COLORS.black },
  strong: { color: COLORS.tangerine.p100 },
  subHeader: { marginTop: 25, marginBottom: 16, fontFamily: FONTS.Montserrat[600], lineHeight: 24 },
});
