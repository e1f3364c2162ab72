export type Rules = Record<string, unknown>;

export const escape = (text: unknown): string =>
  String(text).replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/"/g, '&quot;');

export const rulesOf = (rules: Rules): string =>
  Object.entries(rules)
    .flatMap(([name, value]) => (value == null ? [] : [`${name}:${value}`]))
    .join(';');

/** The native side gets colours as one number: opacity, red, green, blue. */
export function colourOf(colour: unknown): string | undefined {
  if (typeof colour === 'string') return colour;
  if (typeof colour !== 'number') return undefined;
  const [opacity, ...parts] = [24, 16, 8, 0].map((shift) => (colour >>> shift) & 255);
  return `rgba(${parts.join()},${((opacity ?? 255) / 255).toFixed(3)})`;
}

/** A length with its unit, for CSS. */
export const points = (value: unknown): unknown => (typeof value === 'number' ? `${value}px` : value);
