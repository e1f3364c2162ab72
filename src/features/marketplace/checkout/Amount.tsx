import { toSnapshot } from 'dinero.js';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { moneyToString, type Money } from '@/state/exchangeRate/money';

interface Props {
  /** One for each currency. */
  money: readonly Money[];
  /** Stands there when there is nothing to pay. */
  freeText?: string;
  style?: StyleProp<TextStyle>;
}

/** An amount at the end of its row. */
export function Amount({ money, freeText, style }: Props) {
  const { language } = useTranslation().i18n;
  const isFree = money.every((one) => toSnapshot(one).amount === 0);
  const text = money.map((one) => `${toSnapshot(one).currency.code} ${moneyToString(one, language)}`).join(' + ');
  return <CustomText style={[styles.amount, style]}>{isFree && freeText ? freeText : text}</CustomText>;
}

const styles = StyleSheet.create({ amount: { lineHeight: 20, textAlign: 'right' } });
