export interface SignedInUser {
  readonly uid: string;
  readonly email: string | null;
  readonly providerData: readonly { readonly providerId: string }[];
  /** Renews a token that has run out, and with `renew` any other too. */
  getIdToken(renew?: boolean): Promise<string>;
}

/** What a provider's dialog has proved, in the form the sign-in service takes. */
export interface ProviderCredential {
  readonly providerId: string;
}

/** Failures are errors with a `code` such as "auth/wrong-password". */
export interface SignInService {
  /** Settles once the user of the last run is known again; before that there is no current user. */
  ready(): Promise<void>;
  currentUser(): SignedInUser | null;

  /** How an address can sign in; empty also when the service hides whom it knows. */
  fetchSignInMethodsForEmail(email: string): Promise<string[]>;
  createUserWithEmailAndPassword(email: string, password: string): Promise<SignedInUser>;
  signInWithEmailAndPassword(email: string, password: string): Promise<SignedInUser>;
  appleCredential(identityToken: string, nonce: string): ProviderCredential;
  googleCredential(idToken: string): ProviderCredential;
  signInWithCredential(credential: ProviderCredential): Promise<SignedInUser>;
  sendPasswordResetEmail(email: string): Promise<void>;
  /** The language of the service's mails. */
  setLanguageCode(code: string): void;
  signOut(): Promise<void>;
}
