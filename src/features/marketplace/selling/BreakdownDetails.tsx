/*
 * Shows how the price of a listing is divided, calculating with dinero values instead of plain
 * numbers. The fee comes in as a prop, the impact is worked out from the price, and the last row
 * is what remains after both. A spinner stands in for the rows until `display` is true.
 */
import { isPositive, subtract } from 'dinero.js';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { MaterialIcon } from '@/components/icons/MaterialIcon';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';
import { type Money, moneyToString, priceOf } from '@/state/exchangeRate/money';

import { percentOf } from './breakdown';

interface Props {
  /** False until the fee is known. */
  display: boolean;
  /**
   * Price and fee must share one currency, because dinero's `subtract` throws when the currencies
   * differ.
   */
  priceMoney: Money;
  platformFeeMoney: Money;
  /** From 0 to 1. */
  impactPercentage: number;
}

interface RowProps {
  label: string;
  icon?: ReactNode;
  money: Money;
  isStrong?: boolean;
}

/**
 * `accessible` joins the row into one element, so a screen reader reads the label, currency and
 * amount together.
 */
function Row({ label, icon, money, isStrong }: RowProps) {
  const { language } = useTranslation().i18n;
  const style = [styles.text, isStrong && styles.strong];
  return (
    <View accessible style={styles.row}>
      <View style={styles.label}>
        {icon}
        <CustomText style={style}>{label}</CustomText>
      </View>
      <CustomText style={style}>{priceOf(money).currency}</CustomText>
      <CustomText style={[style, styles.amount]}>{moneyToString(money, language)}</CustomText>
    </View>
  );
}

/** How the price is split: the fee, the impact, and what the seller gets. */
export function BreakdownDetails({ display, priceMoney, platformFeeMoney, impactPercentage }: Props) {
  // The hook stands before the early return because React needs the same hooks in each render.
  const { t } = useTranslation('salesPost.slider');
  if (!display) return <Loading color={COLORS.tangerine.p100} />;
  // The share is scaled from 0–1 to percent, so 0.1 is passed as 10. With a price of 100 and a fee
  // of 5, the impact is 10 and the seller gets 100 - 5 - 10 = 85. A fee of zero has no row of its
  // own.
  const impact = percentOf(priceMoney, impactPercentage * 100);
  return (
    <View>
      {isPositive(platformFeeMoney) && <Row label={t('feeWithDelivery')} money={platformFeeMoney} />}
      <Row
        icon={
          <MaterialIcon accessibilityLabel="impact-icon" color={COLORS.tangerine.p100} name="auto-awesome" size={16} />
        }
        label={t('impact')}
        money={impact}
      />
      <Row isStrong label={t('youGet')} money={subtract(subtract(priceMoney, platformFeeMoney), impact)} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { lineHeight: 20 },
  strong: { fontFamily: FONTS.Montserrat[600] },
  amount: { minWidth: 72, textAlign: 'right' },
});
