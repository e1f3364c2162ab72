import { decoded } from './decoded';

/** What was asked, as tests and the control page look at it. */
export interface RecordedRequest {
  method: string;
  /** Without parameters and without a closing "/". */
  path: string;
  /** The parameters, decoded, in the order in which they were sent; a repeated one joined by ",". */
  query: Record<string, string>;
  /** The decoded JSON or form; files by name, type and size. */
  body: unknown;
  headers: Record<string, string>;
  /** The whole address as it was sent. */
  url: string;
  /** Of the answer; missing while there is none. */
  status?: number;
  /** On demand, not by what it asked. */
  isRefused?: boolean;
}

/** The beginning of the sandbox's own addresses, under whatever host it is asked. */
export const ownAddress = 'sandbox://';

/** Parameters may also follow a path's last "/" directly; from here on they stand behind a "?". */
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
    // Phones know less of a form than Node does, and their types stand here.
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
 * Brings a request into the one form that the answers are written for, and notes what was asked.
 * Addresses of the sandbox itself lose the host under which this client knows it.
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

/** Gives the sandbox's own addresses in a JSON answer the host under which it was asked. */
export async function withOwnHost(answer: Response, { url }: Request): Promise<Response> {
  if (!answer.headers.get('Content-Type')?.includes('json')) return answer;
  const text = await answer.text();
  return new Response(text.replaceAll(ownAddress, `${new URL(url).origin}/`), answer);
}
