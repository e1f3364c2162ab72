import { Agent, type IncomingHttpHeaders, request } from 'node:http';

// The phone's own take their places later.
const { URL } = globalThis;

interface Query {
  method?: string;
  url: string;
  headers?: Record<string, string>;
  body?: string | Uint8Array;
}

interface Answer {
  status: number;
  headers: IncomingHttpHeaders;
  body: Buffer;
}

/** A line that is kept for the next request may be closed at the moment when that is sent. */
const oneEach = new Agent({ keepAlive: false });

/** Carries the app's requests to the sandbox, wherever it believes to send them. */
export const carrier =
  (sandbox: string) =>
  ({ method = 'GET', url, headers = {}, body }: Query): Promise<Answer> =>
    new Promise((resolve, reject) => {
      const { host, pathname, search } = new URL(url);
      // Answers name the sandbox as the app does.
      const told = { method, headers: { ...headers, host }, agent: oneEach };
      const sent = request(new URL(pathname + search, sandbox), told, (response) => {
        const parts: Buffer[] = [];
        response.on('data', (part: Buffer) => parts.push(part));
        response.on('error', reject);
        response.on('end', () =>
          resolve({ status: response.statusCode ?? 0, headers: response.headers, body: Buffer.concat(parts) }),
        );
      });
      sent.on('error', reject);
      sent.end(body);
    });

export type Carry = ReturnType<typeof carrier>;
