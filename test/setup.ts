import { setMaxListeners } from 'node:events';

import axios from 'axios';

import { testFetch, TestSocket } from './network';
import './time';

// Set before any module of the app is loaded: some keep the `fetch` that they find.
globalThis.fetch = testFetch;
globalThis.WebSocket = TestSocket as unknown as typeof WebSocket;
axios.defaults.adapter = 'fetch';

// All requests of a session listen to its abort signal. Node takes more than ten listeners for a leak.
setMaxListeners(100);

// The preset's own version reads the time from the test environment, which may be gone when the frame comes.
globalThis.requestAnimationFrame = (callback) => Number(setTimeout(() => callback(Date.now()), 0));
