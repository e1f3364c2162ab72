/** The web site of a shop or brand, or its page about a product. Readable, because the app shows the address. */
export const shopPage = (...names: string[]): string =>
  `sandbox://site/shops/${names.map((name) => encodeURIComponent(name.replaceAll(' ', '_'))).join('/')}`;
