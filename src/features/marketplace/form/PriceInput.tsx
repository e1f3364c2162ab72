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
  /** The currency of the amount; by default the viewer's. */
  currency?: string;
}

const MAX_LENGTH = 8;

/** How long to wait after the last key press before errors are shown, in ms. */
const ERROR_DELAY = 500;

/**
 * The amount without thousands separators: those would be read as decimal separators as soon as somebody deletes a
 * digit.
 */
const inputTextOf = (price: Price, language: string): string =>
  priceOf(moneyOf(price)).amount.replace('.', getSeparator(language, 'decimal'));

/** If the text is no number, the amount is empty, which the form reports as an error. The field keeps the text. */
function readPrice(amount: string, currency: string, language: string): Price {
  try {
    return priceOf(moneyFromString({ amount: amount || '0', currency }, language));
  } catch {
    return { amount: '', currency };
  }
}

/** A field for an amount in the number format of the viewer's language. The form is updated with every key. */
export function PriceInput<Values extends FieldValues>({ form: { control }, fieldKey, currency }: Props<Values>) {
  const { language } = useTranslation().i18n;
  const viewerCurrency = useAppSelector(selectCurrency);
  const { field } = useController({ control, name: fieldKey });
  const [text, setText] = useState(() => inputTextOf(field.value, language));
  const errorTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(errorTimer.current), []);

  const shownCurrency = currency ?? viewerCurrency;
  const change = (next: string) => {
    const amount = plainAmount(next, getSeparator(language, 'decimal'));
    // A longer amount, such as a converted price, can still be shortened.
    if (amount.length > Math.max(MAX_LENGTH, text.length)) return;
    setText(next);
    field.onChange(readPrice(amount, shownCurrency, language));
    clearTimeout(errorTimer.current);
    // Tells the form that the field was left, since it shows errors only then.
    errorTimer.current = setTimeout(field.onBlur, ERROR_DELAY);
  };
  return (
    <View style={styles.row}>
      <CustomText style={styles.currency}>{shownCurrency}</CustomText>
      <SharedTextInput
        accessibilityLabel="priceInput"
        inheritedRef={field.ref}
        keyboardType="decimal-pad"
        onBlur={() => field.value.amount && setText(inputTextOf(field.value, language))}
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
