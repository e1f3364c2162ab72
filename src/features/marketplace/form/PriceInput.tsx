import { useEffect, useRef, useState } from 'react';
import { useController, type FieldPathByValue, type FieldValues, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { plainAmount } from '@/app/utils/plainAmount';
import { CustomText } from '@/components/CustomText';
import { SharedTextInput } from '@/components/forms/SharedTextInput';
import { useTranslation } from '@/i18n/i18n';
import { getSeparator } from '@/state/exchangeRate/amountText';
import { moneyFromString, moneyOf, priceOf } from '@/state/exchangeRate/money';
import { selectCurrency } from '@/state/exchangeRate/selectors';
import { useAppSelector } from '@/state/hooks';
import type { Price } from '@/state/records/marketplace';

interface Props<Values extends FieldValues> {
  form: Pick<UseFormReturn<Values>, 'control'>;
  fieldKey: FieldPathByValue<Values, Price>;
  /** In which the amount is typed; without one, that in which the viewer sees prices. */
  currency?: string;
}

const MAX_LENGTH = 8;

/** Who has typed nothing for so long may hear what is wrong. */
const PAUSE = 500;

/**
 * The amount as it is typed. Marks between the thousands would turn into decimal marks as soon as
 * somebody deletes a digit.
 */
const typed = (price: Price, language: string): string =>
  priceOf(moneyOf(price)).amount.replace('.', getSeparator(language, 'decimal'));

/** What is no number has no amount, and stays as it was typed. */
function readPrice(amount: string, currency: string, language: string): Price {
  try {
    return priceOf(moneyFromString({ amount: amount || '0', currency }, language));
  } catch {
    return { amount: '', currency };
  }
}

/** An amount of money, typed as the reader's language writes it. The form has it at every moment. */
export function PriceInput<Values extends FieldValues>({ form: { control }, fieldKey, currency }: Props<Values>) {
  const { language } = useTranslation().i18n;
  const viewerCurrency = useAppSelector(selectCurrency);
  const { field } = useController({ control, name: fieldKey });
  const [text, setText] = useState(() => typed(field.value, language));
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  const shownCurrency = currency ?? viewerCurrency;
  const change = (next: string) => {
    const amount = plainAmount(next, getSeparator(language, 'decimal'));
    // A long one from elsewhere can still be shortened.
    if (amount.length > Math.max(MAX_LENGTH, text.length)) return;
    setText(next);
    field.onChange(readPrice(amount, shownCurrency, language));
    clearTimeout(pause.current);
    pause.current = setTimeout(field.onBlur, PAUSE);
  };
  return (
    <View style={styles.row}>
      <CustomText style={styles.currency}>{shownCurrency}</CustomText>
      <SharedTextInput
        accessibilityLabel="priceInput"
        inheritedRef={field.ref}
        keyboardType="decimal-pad"
        onBlur={() => field.value.amount && setText(typed(field.value, language))}
        onChangeText={change}
        placeholder="0"
        selectTextOnFocus
        style={styles.input}
        value={text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderColor: COLORS.liquorice.p50,
    borderRadius: 4,
    borderWidth: 1,
  },
  currency: { fontFamily: FONTS.Montserrat[600] },
  input: { width: 96, minHeight: 42, textAlign: 'right' },
});
