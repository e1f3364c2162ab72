import { setMaxListeners } from 'node:events';

import axios from 'axios';

import { testFetch, TestSocket } from './network';

// Before any module of the app is loaded: some keep the `fetch` that they find.
globalThis.fetch = testFetch;
globalThis.WebSocket = TestSocket as unknown as typeof WebSocket;
axios.defaults.adapter = 'fetch';

// All requests of a log-in listen to its end, which Node takes for a leak from the eleventh on.
setMaxListeners(100);

// What a test leaves ticking must not hold up the run: a library's time limit, a navigation that
// waits for its navigator.
const { setTimeout: startTimer, setInterval: startInterval } = globalThis;
globalThis.setTimeout = Object.assign(
  (...given: Parameters<typeof startTimer>) => startTimer(...given).unref(),
  startTimer,
);
globalThis.setInterval = ((...given: Parameters<typeof startInterval>) =>
  startInterval(...given).unref()) as typeof setInterval;

// The preset's own asks the test's environment for the time, which may be gone when the frame comes.
globalThis.requestAnimationFrame = (callback) => Number(setTimeout(() => callback(Date.now()), 0));
