export interface SignedInUser {
  readonly uid: string;
  readonly email: string | null;
  readonly providerData: readonly { readonly providerId: string }[];
  /** Resolves with a valid token, and with `renew` always with a new one. */
  getIdToken(renew?: boolean): Promise<string>;
}

/** Proof from a provider's dialog of who somebody is, in the form that the sign-in service takes. */
export interface ProviderCredential {
  readonly providerId: string;
}

/**
 * Signing in only proves who somebody is. The current user stays the same until `setCurrentUser` is called. Failures
 * are errors with a `code` such as "auth/wrong-password".
 */
export interface SignInService {
  /** Resolves once the stored user has been loaded; until then there is no current user. */
  ready(): Promise<void>;
  currentUser(): SignedInUser | null;
  /** Also stores the user for the next start. */
  setCurrentUser(user: SignedInUser): Promise<void>;
  /** Removes the current user. */
  signOut(): Promise<void>;

  /** The ways in which an email address can sign in. The service may keep them secret: then the list is empty, too. */
  fetchSignInMethodsForEmail(email: string): Promise<string[]>;
  createUserWithEmailAndPassword(email: string, password: string): Promise<SignedInUser>;
  signInWithEmailAndPassword(email: string, password: string): Promise<SignedInUser>;
  /** Works only for somebody who has just signed in. Ends all their other log-ins. */
  updatePassword(user: SignedInUser, password: string): Promise<void>;
  appleCredential(identityToken: string, nonce: string): ProviderCredential;
  googleCredential(idToken: string): ProviderCredential;
  signInWithCredential(credential: ProviderCredential): Promise<SignedInUser>;
  sendPasswordResetEmail(email: string): Promise<void>;
  /** The language of the service's mails. */
  setLanguageCode(code: string): void;
}
