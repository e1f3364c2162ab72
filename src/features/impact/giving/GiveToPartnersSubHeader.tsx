/*
 * Shows the balance that remains while amounts are being typed. It takes credits and total in
 * cents, and converts the difference to dollars only for display. The balance turns to the error
 * colour once the total exceeds the credits.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { useAppTheme } from '@/app/theme';
import { CustomText } from '@/components/CustomText';
import { useIsCramped } from '@/components/useIsCramped';
import { useTranslation } from '@/i18n/i18n';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { dollarsAndCents } from '@/state/exchangeRate/amountText';
import { useAppSelector } from '@/state/hooks';

interface Props {
  /** Both in cents. */
  credits: number;
  total: number;
}

/** What is left to give. */
export function GiveToPartnersSubHeader({ credits, total }: Props) {
  const { t } = useTranslation('challenge.redemptionInfo');
  const { colors } = useAppTheme();
  // On a cramped screen the title is dropped, and the balance stays.
  const isCramped = useIsCramped();
  const language = useAppSelector(selectDeviceLanguage);
  // Never below zero: credits of 30 and a total of 31 give 0, shown as 0.00, and only the colour
  // tells that too much was entered. Credits of 500 and a total of 200 give 3.
  const rest = Math.max(credits - total, 0) / 100;
  return (
    <View style={styles.block}>
      {!isCramped && (
        <CustomText accessibilityRole="header" style={styles.title}>
          {t('subHeader')}
        </CustomText>
      )}
      {/* No `LiveText`: an iPhone would read out the balance after each digit of an amount, one after the other. */}
      <CustomText accessibilityLiveRegion="polite" style={[styles.balance, total > credits && { color: colors.error }]}>
        {`${t('remainingToGive')} US$${dollarsAndCents(rest, language)}`}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 4, paddingHorizontal: 16, paddingBottom: 12 },
  title: { fontFamily: FONTS.Montserrat[700], fontSize: 22, lineHeight: 28, color: COLORS.liquorice.p100 },
  balance: { lineHeight: 20, color: COLORS.liquorice.p80 },
});
