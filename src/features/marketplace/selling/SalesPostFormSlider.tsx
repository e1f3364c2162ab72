/*
 * Works out from the price and the fees how much of a sale can be given away, and lets the seller
 * choose a share up to that limit. The share lives in the form as text and is used here as a
 * number from 0 to 1, while the fees are percentages. A new price or fee gives a new limit, and an
 * effect then lowers a share that has become too high. Heading, slider and breakdown read the same
 * form value, so they agree.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useController, useWatch } from 'react-hook-form';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { CommunityIcon } from '@/components/icons/CommunityIcon';
import { useTranslation } from '@/i18n/i18n';
import { markIn } from '@/i18n/joinWords';
import { Slider } from '@/platform/slider';
import { numberText } from '@/state/exchangeRate/amountText';
import { moneyOf } from '@/state/exchangeRate/money';
import { useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';

import { ImpactExplanationModal } from '../listing/ImpactExplanationModal';
import { getMaxImpactPercentage, percentOf } from './breakdown';
import { BreakdownDetails } from './BreakdownDetails';
import { FeesFailure } from './FeesFailure';
import type { FormProps } from './formProps';
import { sectionHeading } from './FormSection';
import { useFees } from './useFees';

/**
 * One percent. It is also the least that a seller who is no partner can choose.
 */
const STEP = 0.01;

/** Removes rounding errors such as 0.30000000000000004. */
const rounded = (value: number): number => Number(value.toFixed(3));

/** Sets the share of each sale that goes to Impact, the donation programme, and shows what is left for the seller. */
export function SalesPostFormSlider({ form }: FormProps) {
  const { t, i18n } = useTranslation();
  const isPartner = useAppSelector((state) => Boolean(selectViewer(state).partner));
  const { application, stripe, isKnown, isLoading, isError, retry } = useFees();
  const { field } = useController({ control: form.control, name: 'impact.percentage' });
  const price = moneyOf(useWatch({ control: form.control, name: 'price' }));
  const [isExplained, setIsExplained] = useState(false);

  // Partners pay only the payment service's part.
  const fee = percentOf(price, (isPartner ? 0 : application) + stripe);
  // With a price of 20 and a fee of 1.68 this is 18.32 / 20 = 0.916. At 0 the slider is disabled
  // and drawn with a range up to 1, because a range that ends at 0 would lie below a seller's
  // minimum.
  const maximum = getMaxImpactPercentage(price, fee);
  const share = Number(field.value);

  // The seller can give at most what the fee leaves. Without a price the maximum is 0, and the share stays as it is.
  const isTooMuch = maximum > 0 && share > maximum;
  // Rounds down, never up: 0.9166 becomes 0.916, whereas 0.917 would still be too much, and the
  // effect would not run again because `isTooMuch` had not changed.
  const lowerShare = useEffectEvent(() => field.onChange(String(Math.floor(maximum * 1000) / 1000)));
  useEffect(() => {
    if (isTooMuch) lowerShare();
  }, [isTooMuch]);

  const { language } = i18n;
  // Also the slider's spoken label. A share of 0.07 gives 7.000000000000001 here and is shown as
  // 7%.
  const heading = `${t('salesPost.slider.impact')}${markIn(language, ': ')}${numberText(share * 100, language)}%`;
  return (
    <View>
      <View style={styles.row}>
        <CustomText accessibilityRole="header" style={sectionHeading}>
          {heading}
        </CustomText>
        <Pressable
          accessibilityLabel={t('salesPostForm.helperTitle')}
          accessibilityRole="button"
          onPress={() => setIsExplained(true)}
          style={styles.help}
          testID="help-cta"
        >
          <CommunityIcon color={COLORS.liquorice.p80} name="information-outline" size={20} />
        </Pressable>
      </View>
      <Slider
        accessibilityLabel={heading}
        color={COLORS.tangerine.p100}
        disabled={maximum === 0 || !isKnown}
        maximum={maximum || 1}
        minimum={isPartner ? 0 : STEP}
        onChange={(next) => field.onChange(String(rounded(next)))}
        step={STEP}
        testID="impact-slider"
        trackColor={COLORS.liquorice.p60}
        value={share}
      />
      {isError ? (
        <FeesFailure retry={retry} />
      ) : (
        <BreakdownDetails display={!isLoading} impactPercentage={share} platformFeeMoney={fee} priceMoney={price} />
      )}
      {isExplained && (
        <ImpactExplanationModal
          handleClose={() => setIsExplained(false)}
          textKey={isPartner ? 'helperBodyForNPO' : 'helperBodyForSeller'}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  help: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
