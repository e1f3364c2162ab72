import { useEffect } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { moneyOf } from '@/state/exchangeRate/money';
import { selectCurrency } from '@/state/exchangeRate/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { Price } from '@/state/records/marketplace';
import { setTip } from '@/state/tip/tipSlice';

import { FormInputError } from '../form/FormInputError';
import { amountProblem } from '../form/listingRules';
import { PriceInput } from '../form/PriceInput';
import { resolverOf } from '../form/resolverOf';

interface TipValues {
  tip: Price;
}

const rules = resolverOf<TipValues>(({ tip }) => ({ tip: amountProblem(tip) }));

/** The field for the amount of a donation, which the server calls a tip. It starts at zero each time. */
export function Tip() {
  const { t } = useTranslation('checkoutModal.summaryPage');
  const dispatch = useAppDispatch();
  const currency = useAppSelector(selectCurrency);
  const form = useForm<TipValues>({ defaultValues: { tip: { amount: '0', currency } }, mode: 'all', resolver: rules });
  const { amount } = useWatch({ control: form.control, name: 'tip' });
  useEffect(() => {
    // Also runs when the viewer's currency arrives, perhaps only after they have typed the amount.
    dispatch(setTip({ val: moneyOf({ amount, currency }) }));
  }, [dispatch, amount, currency]);

  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <View style={styles.words}>
          <CustomText style={styles.label}>{t('donate')}</CustomText>
          <CustomText style={styles.note}>{t('donationDisclaimer')}</CustomText>
        </View>
        <PriceInput fieldKey="tip" form={form} />
      </View>
      <FormInputError form={form} name="tip" style={styles.error} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  error: { textAlign: 'right' },
  words: { flex: 1, gap: 4 },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22 },
  note: { fontSize: 13, lineHeight: 18, color: COLORS.liquorice.p80 },
});
