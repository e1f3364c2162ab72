/** Amounts are added in cents: as fractions, 0.1 and 0.2 are more than 0.3. */
const toCents = (amount: number): number => Math.round(amount * 100);

export const sumOf = (rows: readonly { amount: number }[]): number =>
  rows.reduce((cents, { amount }) => cents + toCents(amount), 0) / 100;

export const minus = (amount: number, less: number): number => (toCents(amount) - toCents(less)) / 100;
