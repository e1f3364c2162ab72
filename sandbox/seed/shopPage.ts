/** The web site of a shop or a brand, or its page about a product; the app shows the address as it stands. */
export const shopPage = (...names: string[]): string =>
  `sandbox://site/shops/${names.map((name) => encodeURIComponent(name.replaceAll(' ', '_'))).join('/')}`;
