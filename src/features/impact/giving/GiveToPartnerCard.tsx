/*
 * Lays out one row of the gift form, with the partner on the left and the amount field on the
 * right. The card keeps no state: the amount comes in as a prop, and a change goes out through
 * `onInput` with the partner's id added, so the owner of the amounts decides what the field shows
 * next.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { ErrorLine } from '@/components/forms/ErrorLine';
import type { PartnerRecord } from '@/state/records/impact';

import { AmountInput } from './AmountInput';
import { PartnerInfo } from './PartnerInfo';

interface Props {
  partner: PartnerRecord;
  /** In cents. */
  amount: number;
  /**
   * The field calls this only when the typed text means another number of cents than `amount`, so
   * going from "2" to "2." reports nothing.
   */
  onInput: (partnerId: string, cents: number) => void;
  /** Set while other partners get all the credits. */
  isDisabledInput: boolean;
  /**
   * Checked against `undefined`, so an empty string would still draw an error line.
   */
  errorMessage?: string;
}

/** A partner, and what the member gives to them. */
export const GiveToPartnerCard = ({ partner, amount, onInput, isDisabledInput, errorMessage }: Props) => (
  <View accessibilityLabel={`donate-card-${partner._id}`} style={styles.card} testID={`donate-card-${partner._id}`}>
    <View style={styles.row}>
      <PartnerInfo partner={partner} />
      <AmountInput
        amount={amount}
        isDisabled={isDisabledInput}
        name={partner.name}
        onChange={(cents) => onInput(partner._id, cents)}
      />
    </View>
    {errorMessage !== undefined && <ErrorLine style={styles.error}>{errorMessage}</ErrorLine>}
  </View>
);

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, paddingVertical: 12, borderBottomColor: COLORS.liquorice.p30, borderBottomWidth: 1 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  error: { marginBottom: 0, paddingHorizontal: 0, textAlign: 'right' },
});
