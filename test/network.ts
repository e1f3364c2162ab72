import type { Sandbox } from '@sandbox/sandbox';

/** Where the app finds its servers in tests; nothing listens there but a sandbox. */
export const TEST_ORIGIN = 'http://sandbox.test';

interface Network {
  sandbox?: Sandbox;
  /** Requests that would have left the machine. */
  strangers: string[];
}

declare global {
  var testNetwork: Network | undefined;
}

/** One for each test file. It lives outside the modules, which a test may load a second time. */
export const network: Network = (globalThis.testNetwork ??= { strangers: [] });

/** What `fetch` is in tests: the sandbox of the running test, or a dead line. */
export const testFetch: typeof fetch = async (input, init) => {
  const request = new Request(input, init);
  if (new URL(request.url).origin !== TEST_ORIGIN) {
    network.strangers.push(`${request.method} ${request.url}`);
    throw new TypeError('fetch failed: tests do not reach the internet');
  }
  if (!network.sandbox) throw new TypeError('fetch failed: no sandbox was started');
  return network.sandbox.fetch(request);
};
