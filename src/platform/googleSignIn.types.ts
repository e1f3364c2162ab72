/** The error code when the person has closed Google's dialog. */
export const GOOGLE_CANCELED = '-5';

export interface GoogleSignIn {
  /** Lets the person choose an account. Where Google Play services are missing, it offers an update, and rejects. */
  signIn(): Promise<{ idToken: string }>;
  /** Forgets the last account, so that nobody else gets in with it. */
  signOut(): Promise<void>;
}
