/** The error code when the person has closed Apple's dialog. */
export const APPLE_CANCELED = '1001';

export interface AppleSignIn {
  /** Shows Apple's dialog, which asks for the name and the email address. */
  request(): Promise<{ user: string; identityToken: string; nonce: string }>;
  /** Whether the person still lets this app use their Apple account. */
  isAuthorized(user: string): Promise<boolean>;
}
