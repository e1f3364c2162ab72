import type { LiteClient } from 'algoliasearch/lite';

import { withoutNulls } from './nulls';
import { settings } from './settings';

/** A record of an index, as whoever fills the index has laid it out. */
export type Hit<Fields = unknown> = Fields & { objectID: string };

export interface SearchQuery {
  index: string;
  query: string;
  hitsPerPage: number;
  /** What the hits have in common, by field; a field without a value leaves the choice open. */
  filter?: Record<string, string | undefined>;
  /** Ids of records that are not to be found. */
  without?: readonly string[];
}

/** Hits change while the app runs, and a search is quick: nothing is kept. */
const noCache = {
  get: <Value>(_key: unknown, find: () => Promise<Value>) => find(),
  set: async <Value>(_key: unknown, value: Value) => value,
  delete: async () => {},
  clear: async () => {},
};

interface Sent {
  url: string;
  method: string;
  headers: Record<string, string>;
  data?: string | Uint8Array;
  responseTimeout: number;
}

/** Searches leave the app as its other requests do. */
async function send({ url, method, headers, data, responseTimeout }: Sent) {
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), responseTimeout);
  try {
    const answer = await fetch(url, { method, headers, body: data as string | undefined, signal: aborter.signal });
    return { status: answer.status, content: await answer.text(), isTimedOut: false };
  } catch (error) {
    return { status: 0, content: String(error), isTimedOut: aborter.signal.aborted };
  } finally {
    clearTimeout(timer);
  }
}

async function connect(): Promise<LiteClient> {
  const { liteClient } = await import('algoliasearch/lite');
  const { searchApplicationId, searchKey, searchHost } = settings;
  return liteClient(searchApplicationId, searchKey, {
    requester: { send },
    responsesCache: noCache,
    requestsCache: noCache,
    ...(searchHost && {
      hosts: [
        {
          url: searchHost.replace(/^\w+:\/\//, ''),
          protocol: searchHost.startsWith('https') ? 'https' : 'http',
          accept: 'readWrite',
        },
      ],
      // When one host is slow the next is asked; here is no other one to turn to.
      timeouts: { connect: 30_000, read: 30_000, write: 30_000 },
    }),
  });
}

let client: Promise<LiteClient> | undefined;

/** One client for the life of the app. In a browser its code may fail to arrive, and is asked for again then. */
const connected = () =>
  (client ??= connect().catch((error: unknown) => {
    client = undefined;
    throw error;
  }));

/** The best hits of a query. It rejects when the search cannot be reached. */
export async function findHits<Fields>({
  index,
  query,
  hitsPerPage,
  filter = {},
  without = [],
}: SearchQuery): Promise<Hit<Fields>[]> {
  const facetFilters = Object.entries(filter).flatMap(([field, value]) => (value ? `${field}:${value}` : []));
  const filters = without.map((id) => `NOT objectID:${id}`).join(' AND ');
  const { results } = await (
    await connected()
  ).searchForHits<Hit<Fields>>({
    requests: [{ indexName: index, query, hitsPerPage, facetFilters, filters }],
  });
  return withoutNulls(results[0]?.hits ?? []);
}
