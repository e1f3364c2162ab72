import { useState } from 'react';

/** What each partner gets: the amount in cents by the partner's id. Partners that get nothing are left out. */
export type Amounts = Readonly<Record<string, number>>;

const noAmounts: Amounts = {};

const withAmount = (amounts: Amounts, partnerId: string, cents: number): Amounts => {
  if (cents > 0) return { ...amounts, [partnerId]: cents };
  const { [partnerId]: _, ...others } = amounts;
  return others;
};

export const totalOf = (amounts: Amounts): number => Object.values(amounts).reduce((sum, cents) => sum + cents, 0);

/** The amounts in the form, and the id of the partner whose amount was changed last. */
export function useAmounts() {
  const [amounts, setAmounts] = useState(noAmounts);
  const [lastChangedId, setLastChangedId] = useState<string>();

  const enter = (partnerId: string, cents: number) => {
    setAmounts((known) => withAmount(known, partnerId, cents));
    setLastChangedId(partnerId);
  };
  return { amounts, lastChangedId, enter, clear: () => setAmounts(noAmounts) };
}
