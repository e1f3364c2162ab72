/** Codes are told in capitals, and a copied one may bring a blank along. */
export const cleanReferralCode = (typed: string): string => typed.trim().toUpperCase();
