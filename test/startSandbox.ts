import { createSandbox, type Sandbox } from '@sandbox/sandbox';

import { acceptedChanges } from '@/services/acceptedChanges';

import { network } from './network';

/**
 * Starts a sandbox for the running test. Every request of the app goes to it until the test has
 * ended; call it in the test itself or in `beforeEach`.
 */
export function startSandbox(): Sandbox {
  // No change was sent to the new sandbox yet.
  acceptedChanges.clear();
  network.sandbox = createSandbox();
  return network.sandbox;
}
