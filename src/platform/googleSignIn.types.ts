/** The code of the error that a closed dialog gives. */
export const GOOGLE_CANCELED = '-5';

export interface GoogleSignIn {
  /** Shows Google's choice of accounts. Rejects where its services are missing, after it has offered their update. */
  signIn(): Promise<{ idToken: string }>;
  /** So that nobody gets in as whoever signed in last. */
  signOut(): Promise<void>;
}
