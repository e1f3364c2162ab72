import type { ProviderCredential, SignInService } from './signIn.types';

let service: SignInService | undefined;
let loading: Promise<SignInService> | undefined;

/** Loads the library when it is first needed: it is large, and visitors can do without it. */
async function load(): Promise<SignInService> {
  loading ??= import('./browser/browserSignIn').then(({ browserSignIn }) => browserSignIn);
  try {
    service = await loading;
    return service;
  } catch (error) {
    loading = undefined;
    throw error;
  }
}

/** Whether there may be a user: the library keeps them in the page's storage under this prefix. */
const hasUser = (): boolean =>
  service !== undefined ||
  (typeof localStorage !== 'undefined' && Object.keys(localStorage).some((key) => key.startsWith('firebase:authUser')));

/** A credential that the library creates only when it has loaded. */
interface DeferredCredential extends ProviderCredential {
  create(service: SignInService): ProviderCredential;
}

const defer = (providerId: string, create: DeferredCredential['create']): DeferredCredential => ({
  providerId,
  create,
});

export const signIn: SignInService = {
  async ready() {
    if (hasUser()) await (await load()).ready();
  },
  currentUser: () => service?.currentUser() ?? null,
  setCurrentUser: async (user) => (await load()).setCurrentUser(user),
  async signOut() {
    if (hasUser()) await (await load()).signOut();
  },

  fetchSignInMethodsForEmail: async (email) => (await load()).fetchSignInMethodsForEmail(email),
  createUserWithEmailAndPassword: async (email, password) =>
    (await load()).createUserWithEmailAndPassword(email, password),
  signInWithEmailAndPassword: async (email, password) => (await load()).signInWithEmailAndPassword(email, password),
  updatePassword: async (user, password) => (await load()).updatePassword(user, password),
  appleCredential: (...given) => defer('apple.com', (loaded) => loaded.appleCredential(...given)),
  googleCredential: (...given) => defer('google.com', (loaded) => loaded.googleCredential(...given)),
  async signInWithCredential(credential) {
    const loaded = await load();
    return loaded.signInWithCredential((credential as DeferredCredential).create(loaded));
  },
  sendPasswordResetEmail: async (email) => (await load()).sendPasswordResetEmail(email),
  setLanguageCode: (code) =>
    void load().then(
      (loaded) => loaded.setLanguageCode(code),
      () => {},
    ),
};
