/** Amounts are added and compared in cents, because 0.1 + 0.2 > 0.3. */
export const toCents = (dollars: number): number => Math.round(dollars * 100);

/** The sum of several gifts, in US dollars. */
export const sumOf = (gifts: readonly { amount: number }[]): number =>
  toCents(gifts.reduce((sum, { amount }) => sum + amount, 0)) / 100;

/** How many whole cents can be given. Removes rounding errors first: 0.29 * 100 is 28.999999999999996. */
export function wholeCents(credits: number): number {
  const hundredthsOfCents = Math.round(credits * 100 * 100);
  return Math.floor(hundredthsOfCents / 100);
}
