/** The shop that sells a product in a country; empty when it cannot be bought there. */
export const getPurchaseLinkForUserCountry = (
  purchasability: Partial<Record<string, string>> | null | undefined,
  countryCode: string | null | undefined,
): string => purchasability?.[countryCode || '*'] ?? purchasability?.['*'] ?? '';
