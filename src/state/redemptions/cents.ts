/** Amounts are added and compared in cents: as fractions, 0.1 and 0.2 are more than 0.3. */
export const toCents = (dollars: number): number => Math.round(dollars * 100);

/** What several gifts come to, in US dollars. */
export const sumOf = (gifts: readonly { amount: number }[]): number =>
  toCents(gifts.reduce((sum, { amount }) => sum + amount, 0)) / 100;

/** What can be given of some credits; nobody can give a part of a cent. */
export const wholeCents = (credits: number): number => Math.floor(toCents(credits * 100) / 100);
