/** Compares two values for `sort`. Upper case comes before lower case. */
export function sortAlphabetically<Value extends string | number | null | undefined>(a: Value, b: Value): -1 | 0 | 1 {
  if (a == null || b == null) return 0;
  if (a < b) return -1;
  return a > b ? 1 : 0;
}

/** The most frequent values, the most frequent one first. */
export function findTop(values: unknown, count: number): string[] {
  if (!Array.isArray(values)) return [];
  const frequency = new Map<string, number>();
  for (const value of values.map(String)) frequency.set(value, (frequency.get(value) ?? 0) + 1);
  return [...frequency]
    .sort(([, a], [, b]) => b - a)
    .slice(0, count)
    .map(([value]) => value);
}
