import { decoded } from './decoded';

/** A request, as tests and the control page see it. */
export interface RecordedRequest {
  method: string;
  /** Without parameters and without a closing "/". */
  path: string;
  /** The decoded parameters, in the order in which they were sent. Repeated ones are joined by ",". */
  query: Record<string, string>;
  /** The decoded JSON or form; files by name, type and size. */
  body: unknown;
  headers: Record<string, string>;
  /** The whole address as it was sent. */
  url: string;
  /** The status of the answer; missing while there is none. */
  status?: number;
  /** Refused by a rule of `refuse()`, and not for its own content. */
  isRefused?: boolean;
}

/** Stands for the sandbox's origin in stored addresses, since each client may reach it under another host. */
export const ownAddress = 'sandbox://';

/** Parameters may also be the last part of the path, as in ".../query/user=1&limit=2". Moves them to the query. */
function withoutParameters(url: URL): URL {
  const plain = new URL(url);
  const [, path = '', parameters] = /^(.*)\/([^/]*=[^/]*)$/.exec(url.pathname) ?? [];
  if (parameters) {
    plain.pathname = path;
    plain.search = [parameters, url.search.slice(1)].filter(Boolean).join('&');
  }
  if (plain.pathname.length > 1) plain.pathname = plain.pathname.replace(/\/$/, '');
  return plain;
}

function joined(entries: Iterable<[string, unknown]>): Record<string, string> {
  const fields: Record<string, string> = {};
  for (const [key, value] of entries) {
    const text =
      value instanceof Blob
        ? `${'name' in value ? value.name : ''} (${value.type}, ${value.size} bytes)`
        : String(value);
    fields[key] = Object.hasOwn(fields, key) ? `${fields[key]},${text}` : text;
  }
  return fields;
}

async function readBody(request: Request): Promise<unknown> {
  const type = request.headers.get('Content-Type') ?? '';
  if (type.includes('form')) {
    // The types here are React Native's, whose `FormData` cannot be iterated.
    return joined((await request.formData()) as unknown as Iterable<[string, unknown]>);
  }
  const text = await request.text();
  if (!text) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/**
 * Brings a request into the form that the routes expect, and records it. Addresses of the sandbox in the body get
 * `ownAddress` in place of the host that the client uses.
 */
export async function readRequest(sent: Request): Promise<{ request: Request; record: RecordedRequest }> {
  const url = withoutParameters(new URL(sent.url));
  const { method, headers } = sent;
  const isJson = headers.get('Content-Type')?.includes('json');
  let body: ArrayBuffer | string | undefined;
  if (method !== 'GET' && method !== 'HEAD') {
    body = isJson ? (await sent.text()).replaceAll(`${url.origin}/`, ownAddress) : await sent.arrayBuffer();
  }
  const request = () => new Request(url, { method, headers, body });
  return {
    request: request(),
    record: {
      method,
      path: decoded(url.pathname, decodeURI),
      query: joined(url.searchParams),
      body: body && (await readBody(request())),
      headers: Object.fromEntries(headers),
      url: sent.url,
    },
  };
}

/** Replaces `ownAddress` in a JSON answer by the host that the client has used. */
export async function withOwnHost(answer: Response, { url }: Request): Promise<Response> {
  if (!answer.headers.get('Content-Type')?.includes('json')) return answer;
  const text = await answer.text();
  return new Response(text.replaceAll(ownAddress, `${new URL(url).origin}/`), answer);
}
