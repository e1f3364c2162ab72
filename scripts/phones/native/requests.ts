import { Agent, type IncomingHttpHeaders, request } from 'node:http';

// Node's version, kept because the phone's own replaces it later.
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

/** A new connection for each request: a kept-alive one may be closed just when the next request is sent. */
const oneEach = new Agent({ keepAlive: false });

/** Sends the app's requests to the sandbox, whatever host they are for. */
export const requestSender =
  (sandbox: string) =>
  ({ method = 'GET', url, headers = {}, body }: Query): Promise<Answer> =>
    new Promise((resolve, reject) => {
      const { host, pathname, search } = new URL(url);
      // With the original host, so that answers name the sandbox by the address that the app knows.
      const options = { method, headers: { ...headers, host }, agent: oneEach };
      const sent = request(new URL(pathname + search, sandbox), options, (response) => {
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

export type SendRequest = ReturnType<typeof requestSender>;
