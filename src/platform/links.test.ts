/*
 * Checks over simulated restarts that the link which opened the app is reported at first, turns
 * into null once the app restarts itself, and comes back at the start after that.
 */
import { Linking } from 'react-native';

import type * as linksModule from './links.ts';
import type * as restartModule from './restart.ts';

/**
 * Jest moves the mocks above the imports, and lets their factories use outer variables only if the
 * names begin with "mock".
 */
const mockStored = new Map<string, string>();

jest.mock('./storage', () => ({ storage: mockStored }));
jest.mock('expo', () => ({ reloadAppAsync: async () => {} }));

/** Every start runs the app's code anew; only what is stored stays. */
function start() {
  const app = {} as typeof linksModule & typeof restartModule;
  jest.isolateModules(() => {
    jest.doMock('react-native', () => ({ Linking }));
    Object.assign(app, jest.requireActual('./links.ts'), jest.requireActual('./restart.ts'));
  });
  // Asks twice at once, since both callers must get the same answer.
  return { ...app, opener: () => Promise.all([app.links.initial(), app.links.initial()]) };
}

test('the link that opened the app is ignored after the app restarts itself, but opens again at the next start', async () => {
  const link = 'https://www.zorvela.example/profile/tom';
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);
  const first = start();
  expect(await first.opener()).toEqual([link, link]);
  first.restartApp();
  expect(await start().opener()).toEqual([null, null]);
  expect(await start().opener()).toEqual([link, link]);
});
