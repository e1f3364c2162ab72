import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { plainAmount } from '@/app/utils/plainAmount';
import { CustomText } from '@/components/CustomText';
import { SharedTextInput } from '@/components/forms/SharedTextInput';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { dollarText } from '@/state/exchangeRate/amountText';
import { useAppSelector } from '@/state/hooks';
import { toCents } from '@/state/redemptions/cents';

interface Props {
  /** In cents. */
  amount: number;
  /** The name of the partner that gets the amount. */
  name: string;
  isDisabled: boolean;
  onChange: (cents: number) => void;
}

/** Dollars and cents, with the decimal separator that the phone's keyboard offers. */
const amountPattern = /^\d{0,6}([.,]\d{0,2})?$/;

const centsIn = (text: string): number => toCents(Number(plainAmount(text).replace(',', '.')) || 0);

/** The field for an amount in US dollars. */
export function AmountInput({ amount, name, isDisabled, onChange }: Props) {
  const { width } = useWindowDimensions();
  const language = useAppSelector(selectDeviceLanguage);
  const formatted = amount > 0 ? dollarText(amount / 100, language) : '';
  const [typed, setTyped] = useState(formatted);
  /** Keeps what was typed as long as it means the same amount: "2." and "2.0" on the way to "2.05". */
  const value = centsIn(typed) === amount ? typed : formatted;

  const change = (text: string) => {
    if (!amountPattern.test(plainAmount(text))) return;
    setTyped(text);
    if (centsIn(text) !== amount) onChange(centsIn(text));
  };

  return (
    <View style={[styles.box, { width: width / 4 }, isDisabled && styles.disabled]}>
      <CustomText style={styles.sign}>$</CustomText>
      <SharedTextInput
        accessibilityHint={name}
        accessibilityLabel="give-input"
        editable={!isDisabled}
        inputMode="decimal"
        onBlur={() => setTyped(formatted)}
        onChangeText={change}
        placeholder="0"
        selectTextOnFocus
        style={styles.field}
        value={value}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    backgroundColor: COLORS.white,
    borderColor: COLORS.liquorice.p50,
    borderRadius: 4,
    borderWidth: 1,
  },
  disabled: { backgroundColor: COLORS.liquorice.p30, borderColor: COLORS.liquorice.p30 },
  sign: { fontSize: 16, color: COLORS.liquorice.p70 },
  field: { flex: 1, height: 42 },
});
