import axios from 'axios';

import { testFetch } from './network';

// Before any module of the app is loaded: some keep the `fetch` that they find.
globalThis.fetch = testFetch;
axios.defaults.adapter = 'fetch';

// A time limit that a library left running (the sign-in client's is 30 s) must not hold up the run.
const { setTimeout: startTimer } = globalThis;
globalThis.setTimeout = Object.assign(
  (...given: Parameters<typeof startTimer>) => startTimer(...given).unref(),
  startTimer,
);

// Icons are drawn at once, as in an installed app, and not some time after a test has begun.
jest.mock('expo-font', () => ({ ...jest.requireActual<object>('expo-font'), isLoaded: () => true }));
