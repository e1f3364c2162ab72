import { checkIfEmailOrUsernameIsTaken } from '@/services/auth/checkIfEmailOrUsernameIsTaken';

/** Codes are told in capitals, and a copied one may bring a blank along. */
export const cleanReferralCode = (typed: string): string => typed.trim().toUpperCase();

/** Whether a code may be what a sign-up was refused for: it is nobody's name. */
export async function isCodeUnknown(code: string): Promise<boolean> {
  const [isKnown] = await checkIfEmailOrUsernameIsTaken({ type: 'username', username: code.toLowerCase() });
  return isKnown === false;
}
