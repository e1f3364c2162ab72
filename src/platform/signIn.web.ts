import type { ProviderCredential, SignInService } from './signIn.types';

let service: SignInService | undefined;
let opening: Promise<SignInService> | undefined;

/** Loads the library when it is first needed: it is large, and visitors can do without it. */
async function open(): Promise<SignInService> {
  opening ??= import('./browser/browserSignIn').then(({ browserSignIn }) => browserSignIn);
  try {
    service = await opening;
    return service;
  } catch (error) {
    opening = undefined;
    throw error;
  }
}

/** Whether there may be a user: the library keeps them in the page's storage under this prefix. */
const hasUser = (): boolean =>
  service !== undefined ||
  (typeof localStorage !== 'undefined' && Object.keys(localStorage).some((key) => key.startsWith('firebase:authUser')));

/** A credential that takes its final form only when the library has loaded. */
interface Proof extends ProviderCredential {
  form(service: SignInService): ProviderCredential;
}

const proof = (providerId: string, form: Proof['form']): Proof => ({ providerId, form });

export const signIn: SignInService = {
  async ready() {
    if (hasUser()) await (await open()).ready();
  },
  currentUser: () => service?.currentUser() ?? null,
  keep: async (user) => (await open()).keep(user),
  async signOut() {
    if (hasUser()) await (await open()).signOut();
  },

  fetchSignInMethodsForEmail: async (email) => (await open()).fetchSignInMethodsForEmail(email),
  createUserWithEmailAndPassword: async (email, password) =>
    (await open()).createUserWithEmailAndPassword(email, password),
  signInWithEmailAndPassword: async (email, password) => (await open()).signInWithEmailAndPassword(email, password),
  updatePassword: async (user, password) => (await open()).updatePassword(user, password),
  appleCredential: (...given) => proof('apple.com', (opened) => opened.appleCredential(...given)),
  googleCredential: (...given) => proof('google.com', (opened) => opened.googleCredential(...given)),
  async signInWithCredential(credential) {
    const opened = await open();
    return opened.signInWithCredential((credential as Proof).form(opened));
  },
  sendPasswordResetEmail: async (email) => (await open()).sendPasswordResetEmail(email),
  setLanguageCode: (code) =>
    void open().then(
      (opened) => opened.setLanguageCode(code),
      () => {},
    ),
};
