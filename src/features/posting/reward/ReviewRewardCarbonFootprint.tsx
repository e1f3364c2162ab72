/*
 * Shows one line with the percentage of CO₂e that a rewarded product saves and, after a press, an
 * explanation beneath it. The percentage comes from the product's impact through savedPercentage;
 * a dish, a product without impact data or a saving of zero leaves nothing on the screen. Whether
 * the explanation is open is local state, so it starts shut on each mount.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { CarbonImpactIcon } from '@/components/icons/CarbonImpactIcon';
import { savedPercentage } from '@/features/reviews/public/CarbonFootprint';
import { useTranslation } from '@/i18n/i18n';

import type { RewardedReview } from './useRewardedReview';

/** How much carbon the reviewed product saves, with an explanation that opens and shuts. */
export function ReviewRewardCarbonFootprint({ review: { type, product } }: { review: RewardedReview }) {
  const { t } = useTranslation('reviewReward');
  const [isOpen, setIsOpen] = useState(false);
  // The type is tested as well as the impact, since a dish review may carry a product with an
  // impact and must still give 0. A delta of 25 on a baseline of 200 is 12.5%, shown as 13%.
  const percentage = type === 'product' && product?.impact ? savedPercentage(product.impact) : 0;
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (percentage === 0) return null;

  const toggle = () => setIsOpen(!isOpen);
  return (
    <View style={styles.section}>
      <Pressable accessibilityRole="button" aria-expanded={isOpen} onPress={toggle} style={styles.row}>
        <CarbonImpactIcon color={COLORS.teal.p100} height={21} secondary={COLORS.white} width={40} />
        <CustomText style={styles.title}>{t('carbonFootprint', { carbonFootprintSaved: `${percentage}%` })}</CustomText>
      </Pressable>
      {isOpen && <CustomText style={styles.explanation}>{t('carbonFootprintExplanation')}</CustomText>}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: 12, backgroundColor: COLORS.teal.p25, borderRadius: 8 },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1, fontFamily: FONTS.Montserrat[600], lineHeight: 20, color: COLORS.teal.p100 },
  explanation: { paddingBottom: 12, lineHeight: 20, color: COLORS.teal.p100 },
});
