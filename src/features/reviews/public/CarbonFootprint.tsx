import { useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, type View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { CarbonImpactIcon } from '@/components/icons/CarbonImpactIcon';
import { Popover } from '@/components/Popover';
import { useTranslation } from '@/i18n/i18n';
import type { CarbonImpact } from '@/state/records/product';

interface Props {
  /** The type of a review, or of what it is about. Only products save carbon. */
  type?: string;
  impact?: CarbonImpact;
}

/** In whole percent; 0 where it is unknown or nothing is saved. */
export function savedPercentage({ carbonDelta = NaN, carbonBaseline = NaN }: CarbonImpact): number {
  const percentage = Math.round((carbonDelta / carbonBaseline) * 100);
  return Number.isFinite(percentage) && percentage > 0 ? percentage : 0;
}

/** How much carbon a product saves; a press explains the number. */
export function CarbonFootprint({ type, impact }: Props) {
  const percentage = type === 'product' && impact ? savedPercentage(impact) : 0;
  return percentage > 0 ? <Badge saved={`${percentage}%`} /> : null;
}

function Badge({ saved }: { saved: string }) {
  const { t } = useTranslation('reviewReward');
  const { width } = useWindowDimensions();
  const [isExplained, setIsExplained] = useState(false);
  const pill = useRef<View>(null);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        hitSlop={10}
        onPress={() => setIsExplained(true)}
        ref={pill}
        style={styles.pill}
      >
        <CarbonImpactIcon color={COLORS.teal.p100} height={21} secondary={COLORS.white} width={40} />
        <CustomText style={styles.saved}>{t('carbonFootprintSaved', { carbonFootprintSaved: saved })}</CustomText>
      </Pressable>
      {isExplained && (
        <Popover anchor={pill} onClose={() => setIsExplained(false)} width={width * 0.7}>
          <CustomText style={styles.explanation}>{t('carbonFootprintExplanation')}</CustomText>
        </Popover>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 24,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 5,
    backgroundColor: COLORS.teal.p25,
    borderRadius: 15,
  },
  saved: {
    flexShrink: 1,
    fontFamily: FONTS.Montserrat[700],
    fontSize: 12,
    lineHeight: 15,
    color: COLORS.teal.p100,
  },
  explanation: {
    padding: 10,
    fontFamily: FONTS.Montserrat[500],
    lineHeight: 17,
    color: COLORS.teal.p100,
  },
});
