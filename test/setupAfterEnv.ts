import { configure } from '@testing-library/react-native';

import { clearMemory } from '@/platform/storage.web';

import { network } from './network';

// What a person would wait for; a busy machine takes longer than the usual second.
configure({ asyncUtilTimeout: 10_000 });

/** The sign-in service's client keeps its user in memory, where the next test would find them. */
async function signOut(): Promise<void> {
  const [{ getApps }, { getAuth }] = await Promise.all([import('firebase/app'), import('firebase/auth')]);
  await Promise.all(getApps().map((app) => getAuth(app).signOut()));
}

/** Selectors that make a new object each time have their components drawn again after every action. */
const unsteady: string[] = [];
const { warn } = console;
// eslint-disable-next-line no-console -- the library tells it nowhere else
console.warn = (...message: unknown[]) => {
  if (String(message[0]).includes('returned a different result')) unsteady.push(String(message[0]));
  else warn(...message);
};

afterEach(async () => {
  const { sandbox } = network;
  network.sandbox = undefined;
  clearMemory();
  if (sandbox?.requests.some(({ path }) => path.startsWith('/identitytoolkit'))) await signOut();

  const strangers = network.strangers.splice(0);
  if (strangers.length > 0) throw new Error(`The test tried to reach the internet:\n${strangers.join('\n')}`);
  if (unsteady.length > 0) throw new Error(unsteady.splice(0).join('\n'));
});
