import { useEffect } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { moneyFromString } from '@/state/exchangeRate/money';
import { selectCurrency } from '@/state/exchangeRate/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { Price } from '@/state/records/marketplace';
import { setTip } from '@/state/tip/tipSlice';

import { PriceInput } from '../form/PriceInput';

/** How much the buyer gives to a charity. It begins with nothing each time. */
export function Tip() {
  const { t } = useTranslation('checkoutModal.summaryPage');
  const dispatch = useAppDispatch();
  const currency = useAppSelector(selectCurrency);
  const form = useForm<{ tip: Price }>({ defaultValues: { tip: { amount: '0', currency } } });
  const { amount } = useWatch({ control: form.control, name: 'tip' });
  useEffect(() => {
    // In the currency that stands beside the field: it may become known after the amount was typed.
    dispatch(setTip({ val: moneyFromString({ amount, currency }) }));
  }, [dispatch, amount, currency]);

  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <CustomText style={styles.label}>{t('donate')}</CustomText>
        <CustomText style={styles.note}>{t('donationDisclaimer')}</CustomText>
      </View>
      <PriceInput fieldKey="tip" form={form} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 20 },
  words: { flex: 1, gap: 4 },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22 },
  note: { fontSize: 13, lineHeight: 18, color: COLORS.liquorice.p80 },
});
