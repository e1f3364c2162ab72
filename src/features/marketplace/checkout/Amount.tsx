import { toSnapshot } from 'dinero.js';
import { createContext, type ReactNode, use, useReducer } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { moneyToString, type Money } from '@/state/exchangeRate/money';

const ColumnContext = createContext({ largestAmountWidth: 0, updateWidth: (_width: number) => {} });

/** Aligns the amounts inside it in a column: each is as wide as the widest. */
export function AmountColumn({ children }: { children: ReactNode }) {
  // `updateWidth(width)` replaces the stored width if the new one is larger.
  const [largestAmountWidth, updateWidth] = useReducer(Math.max, 55);
  return <ColumnContext value={{ largestAmountWidth, updateWidth }}>{children}</ColumnContext>;
}

interface Props {
  /** One amount per currency. */
  money: readonly Money[];
  /** Shown instead of an amount of zero. */
  freeText?: string;
  style?: StyleProp<TextStyle>;
}

/** An amount at the end of its row. Only the last number is aligned in the column. */
export function Amount({ money, freeText, style }: Props) {
  const { language } = useTranslation().i18n;
  const { largestAmountWidth, updateWidth } = use(ColumnContext);
  const isFree = money.every((one) => toSnapshot(one).amount === 0);
  const parts =
    isFree && freeText
      ? [freeText]
      : money.flatMap((one, index) => [
          `${index > 0 ? ' + ' : ''}${toSnapshot(one).currency.code}\u00A0`,
          moneyToString(one, language),
        ]);
  return (
    <View style={styles.row}>
      <CustomText style={[styles.text, style]}>{parts.slice(0, -1).join('')}</CustomText>
      <CustomText
        onLayout={({ nativeEvent }) => updateWidth(nativeEvent.layout.width)}
        style={[styles.text, { minWidth: largestAmountWidth }, style]}
      >
        {parts.at(-1)}
      </CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  text: { lineHeight: 20, textAlign: 'right' },
});
