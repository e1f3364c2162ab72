/** The code of the error that a closed dialog gives. */
export const GOOGLE_CANCELED = '-5';

export interface GoogleSignIn {
  /** Needed once, before anything else. */
  configure(options: { webClientId: string }): void;
  /** Rejects where Google's services are missing, after it has offered their update. */
  hasPlayServices(): Promise<void>;
  /** Shows Google's choice of accounts. */
  signIn(): Promise<{ idToken: string }>;
}
