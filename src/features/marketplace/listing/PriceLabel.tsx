/*
 * Shows a price and, below it, the part that goes to Impact, which opens an explanation when
 * pressed. Both amounts come from one conversion by `useCurrencyConversion`, so they change
 * currency together once the rate arrives. The price of a charity is drawn by `DonationLabel`, any
 * other as plain text.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { SparkleIcon } from '@/components/icons/SparkleIcon';
import { useTranslation } from '@/i18n/i18n';
import { moneyToString, multiplyMoney } from '@/state/exchangeRate/money';
import { selectCurrency } from '@/state/exchangeRate/selectors';
import { useAppSelector } from '@/state/hooks';
import type { Price } from '@/state/records/marketplace';

import { useCurrencyConversion } from '../form/useCurrencyConversion';
import { DonationLabel } from './DonationLabel';
import { ImpactExplanationModal } from './ImpactExplanationModal';

interface Props extends Price {
  /** The share of the price that goes to Impact, the donation programme: from 0 to 1. */
  impactPercentage?: number;
  /** Whether the seller is a charity. */
  isNPO?: boolean;
}

/** A price with its impact, in the viewer's currency as soon as the rate is known. */
export function PriceLabel({ amount, currency, impactPercentage = 0, isNPO = false }: Props) {
  const { t, i18n } = useTranslation('salesPost');
  const [isExplained, setIsExplained] = useState(false);
  const viewerCurrency = useAppSelector(selectCurrency);
  const shown = useCurrencyConversion({ from: { amount, currency }, to: viewerCurrency });
  // The currency has to come from `shown`, not from `viewerCurrency`: while the rate is unknown
  // the amount is still in the listing's own currency, and the viewer's code beside it would state
  // a wrong price.
  const priceText = `${shown.currency} ${shown.localizedAmount}`;
  // Taken from the converted price, so a price of 50 with a share of 0.1 gives 5 in the currency
  // shown. The result is formatted text, and the check below hides the line by comparing it with
  // '0'. It therefore depends on how `moneyToString` writes a zero amount.
  const impact = moneyToString(multiplyMoney(shown.convertedPrice, impactPercentage), i18n.language);

  return (
    <>
      {isNPO ? (
        <DonationLabel amount={priceText} style={styles.price} />
      ) : (
        <CustomText style={styles.price}>{priceText}</CustomText>
      )}
      {impact !== '0' && (
        <Pressable accessibilityRole="button" hitSlop={12} onPress={() => setIsExplained(true)} style={styles.impact}>
          <SparkleIcon aria-hidden testID="impact-icon" color={COLORS.tangerine.p100} />
          <CustomText style={styles.impactText}>{`${shown.currency} ${t('impact', { amount: impact })}`}</CustomText>
        </Pressable>
      )}
      {isExplained && <ImpactExplanationModal handleClose={() => setIsExplained(false)} textKey="helperBodyForBuyer" />}
    </>
  );
}

const styles = StyleSheet.create({
  price: { fontFamily: FONTS.Montserrat[600], fontSize: 18, lineHeight: 24 },
  impact: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 6 },
  impactText: { flexShrink: 1, lineHeight: 20, color: COLORS.tangerine.p100 },
});
