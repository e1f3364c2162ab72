import type { OpenLine } from '@sandbox/frame/openLine.types';
import type { Sandbox } from '@sandbox/sandbox';

/** The origin of all servers in tests. Only a sandbox answers there. */
export const TEST_ORIGIN = 'http://sandbox.test';

interface Network {
  sandbox?: Sandbox;
  /** Requests to the internet, which no test may send. */
  outsideRequests: string[];
}

declare global {
  var testNetwork: Network | undefined;
}

/** One for each test file. It is global, because a test may load modules a second time. */
export const network: Network = (globalThis.testNetwork ??= { outsideRequests: [] });

/** `fetch` in tests: goes to the sandbox of the running test, and fails without one. */
export const testFetch: typeof fetch = async (input, init) => {
  const request = new Request(input, init);
  if (new URL(request.url).origin !== TEST_ORIGIN) {
    network.outsideRequests.push(`${request.method} ${request.url}`);
    throw new TypeError('fetch failed: tests do not reach the internet');
  }
  if (!network.sandbox) throw new TypeError('fetch failed: no sandbox was started');
  return network.sandbox.fetch(request);
};

/** `WebSocket` in tests: connects to the same sandbox. */
export class TestSocket {
  static readonly OPEN = 1;
  readonly OPEN = 1;
  readyState = 0;
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onerror?: (event: object) => void;
  onclose?: (event: { code: number; reason: string; wasClean: boolean }) => void;
  private readonly line?: OpenLine;

  constructor(url: string) {
    const end = (code = 1006, reason = '') => {
      if (this.readyState === 3) return;
      this.readyState = 3;
      this.onclose?.({ code, reason, wasClean: code !== 1006 });
    };
    this.line = network.sandbox?.openLine(url, {
      receive: (data) => {
        if (this.readyState === 0) this.onopen?.();
        this.readyState = 1;
        this.onmessage?.({ data });
      },
      close: end,
    });
    if (!this.line) setTimeout(end);
  }

  send(text: string): void {
    this.line?.send(text);
  }

  close(code?: number, reason?: string): void {
    this.line?.close();
    if (this.readyState === 3) return;
    this.readyState = 3;
    setTimeout(() => this.onclose?.({ code: code ?? 1005, reason: reason ?? '', wasClean: true }));
  }
}
