import { createSandbox, type Sandbox } from '@sandbox/sandbox';

import { written } from '@/services/written';

import { network } from './network';

/**
 * Starts a sandbox for the running test. Every request of the app goes to it until the test has
 * ended; call it in the test itself or in `beforeEach`.
 */
export function startSandbox(): Sandbox {
  // Nobody has changed anything there.
  written.clear();
  network.sandbox = createSandbox();
  return network.sandbox;
}
