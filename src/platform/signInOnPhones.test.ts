import { startSandbox } from '@test/startSandbox';

import type { SignInService } from './signIn.types';

// The library's build for phones, which Node would not choose.
jest.mock('@firebase/auth', () => jest.requireActual('../../node_modules/@firebase/auth/dist/rn/index.js'));

/** Outlives the module, as a phone's storage does. */
const mockStored = new Map<string, string>();
jest.mock('./storage', () => ({
  storage: {
    get: (key: string) => mockStored.get(key),
    set: (key: string, value: string) => mockStored.set(key, value),
    delete: (key: string) => mockStored.delete(key),
  },
}));

/** Loads the module again, as after a restart of the phone. */
function restart(): SignInService {
  let service: SignInService | undefined;
  jest.isolateModules(() => {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- an import runs only once
    service = (require('./signIn.ts') as { signIn: SignInService }).signIn;
  });
  return service!;
}

test('after a restart, a phone is signed in only as the user that was set as the current one', async () => {
  const server = startSandbox();
  // The library renews a token half a minute before it expires; with this lifetime, that is at each start.
  server.world.signIn.tokenLifetime = 20;
  const signIn = restart();
  await signIn.setCurrentUser(await signIn.signInWithEmailAndPassword('robin@sandbox.test', 'plant-based'));
  const other = await signIn.signInWithEmailAndPassword('mayalim@sandbox.test', 'plant-based');
  await signIn.updatePassword(other, 'fruit-based');
  expect(signIn.currentUser()?.email).toBe('robin@sandbox.test');

  // A request for a new token that hangs does not delay the start for long.
  const again = jest.spyOn(globalThis, 'setInterval').mockImplementation((ask) => setTimeout(ask, 50) as never);
  server.refuse({ path: 'securetoken', takes: 60_000, times: 1 });
  const later = restart();
  await later.ready();
  expect(again).toHaveBeenCalled();
  expect(later.currentUser()?.email).toBe('robin@sandbox.test');
  await later.signOut();
  const last = restart();
  await last.ready();
  expect(last.currentUser()).toBeNull();
});
