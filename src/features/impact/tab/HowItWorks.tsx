/*
 * Draws the numbered steps and, below them, a remark that ends in a link. It does not navigate
 * itself: a tap on the link goes to the callback, and the Impact screen opens the page.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';

import { SectionTitle } from './SectionTitle';

/**
 * Each entry is a translation key, and its place gives the number in the disc: "step1" has index 0
 * and shows 1. Reordering the list therefore renumbers the steps.
 */
const steps = ['step1', 'step2', 'step3'] as const;

interface Props {
  /** For visitors: leaves more space above. */
  showDummyData?: boolean;
  /** Opens the community guidelines. */
  pressCommGuide: () => void;
}

/** How credits are earned and given. */
export function HowItWorks({ showDummyData = false, pressCommGuide }: Props) {
  const { t } = useTranslation('challenge.howItWorks');
  // Without showDummyData the style is false, which React Native ignores.
  return (
    <View style={showDummyData && styles.apart}>
      <SectionTitle>{t('title')}</SectionTitle>
      <View style={styles.steps}>
        {steps.map((step, index) => (
          <View key={step} style={styles.step}>
            <View style={styles.disc}>
              <CustomText style={styles.number}>{index + 1}</CustomText>
            </View>
            <CustomText style={styles.text}>{t(step)}</CustomText>
          </View>
        ))}
        <CustomText style={styles.remark}>
          {t('subText')}
          <CustomText accessibilityRole="link" onPress={pressCommGuide} style={styles.link}>
            {t('communityGuideline')}
          </CustomText>
        </CustomText>
      </View>
    </View>
  );
}

/**
 * The first line of a step is level with its disc: 2 of padding plus half the line height of 20
 * makes 12, half the disc's height.
 */
const styles = StyleSheet.create({
  apart: { marginTop: 16 },
  steps: { gap: 12, paddingHorizontal: 16 },
  step: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  disc: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: COLORS.tangerine.p100,
  },
  number: { fontFamily: FONTS.Montserrat[700], fontSize: 12, color: COLORS.white },
  text: { flex: 1, paddingTop: 2, lineHeight: 20, color: COLORS.liquorice.p100 },
  remark: { lineHeight: 24, color: COLORS.liquorice.p100 },
  link: { lineHeight: 24, color: COLORS.ocean.p100 },
});
