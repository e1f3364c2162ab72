import { setMaxListeners } from 'node:events';

import axios from 'axios';

import { testFetch, TestSocket } from './network';
import './time';

// Before any module of the app is loaded: some keep the `fetch` that they find.
globalThis.fetch = testFetch;
globalThis.WebSocket = TestSocket as unknown as typeof WebSocket;
axios.defaults.adapter = 'fetch';

// All requests of a log-in listen to its end, which Node takes for a leak from the eleventh on.
setMaxListeners(100);

// The preset's own asks the test's environment for the time, which may be gone when the frame comes.
globalThis.requestAnimationFrame = (callback) => Number(setTimeout(() => callback(Date.now()), 0));
