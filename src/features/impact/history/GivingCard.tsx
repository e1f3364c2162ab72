/*
 * Draws one row of the giving history: a partner's logo, name and summed amount, written in the
 * device language. The sum arrives ready-made, so nothing is calculated here.
 */
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { OptimizedImage } from '@/components/OptimizedImage';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { dollarsAndCents } from '@/state/exchangeRate/amountText';
import { useAppSelector } from '@/state/hooks';

import type { PartnerGifts } from './giftsByPartner';

interface Props {
  /**
   * Its partner is missing if the id is not in the partner list; the row then shows the amount
   * without a name.
   */
  gifts: PartnerGifts;
  /**
   * Changes only the colour of the amount; the pending style stands last in the array, so its
   * colour wins.
   */
  isPending?: boolean;
}

/** What one partner was given. */
export function GivingCard({ gifts: { partner, amount }, isPending = false }: Props) {
  const language = useAppSelector(selectDeviceLanguage);
  return (
    <View style={styles.card}>
      <OptimizedImage path={partner?.logo} resizeMode="contain" style={styles.logo} />
      <CustomText numberOfLines={2} style={styles.name}>
        {partner?.name}
      </CustomText>
      <CustomText style={[styles.amount, isPending && styles.pending]}>${dollarsAndCents(amount, language)}</CustomText>
    </View>
  );
}

/**
 * The name takes the width that is left and may shrink, so a long one wraps instead of pushing the
 * amount out.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  logo: { width: 64, height: 64 },
  name: { flex: 1, minWidth: 0, fontFamily: FONTS.Montserrat[600], lineHeight: 20, color: COLORS.liquorice.p100 },
  amount: {
    minWidth: 72,
    fontFamily: FONTS.Montserrat[700],
    fontSize: 16,
    textAlign: 'right',
    color: config.colors.brand,
  },
  pending: { color: config.colors.action },
});
