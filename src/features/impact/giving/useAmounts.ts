import { useState } from 'react';

/** In cents, by the partner's id, without the partners that get nothing. */
export type Amounts = Readonly<Record<string, number>>;

const nothing: Amounts = {};

const withAmount = (amounts: Amounts, partnerId: string, cents: number): Amounts => {
  if (cents > 0) return { ...amounts, [partnerId]: cents };
  const { [partnerId]: _, ...others } = amounts;
  return others;
};

export const totalOf = (amounts: Amounts): number => Object.values(amounts).reduce((sum, cents) => sum + cents, 0);

/** The amounts in the form, and the partner whose amount was changed last. */
export function useAmounts() {
  const [amounts, setAmounts] = useState(nothing);
  const [lastPartner, setLastPartner] = useState<string>();

  const enter = (partnerId: string, cents: number) => {
    setAmounts((known) => withAmount(known, partnerId, cents));
    setLastPartner(partnerId);
  };
  return { amounts, lastPartner, enter, clear: () => setAmounts(nothing) };
}
