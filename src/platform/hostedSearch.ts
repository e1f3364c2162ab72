import type { LiteClient } from 'algoliasearch/lite';

import { withoutNulls } from './nulls';
import { settings } from './settings';

/** A record of an index. Its fields are those that were chosen when the index was filled. */
export type Hit<Fields = unknown> = Fields & { objectID: string };

export interface SearchQuery {
  index: string;
  query: string;
  hitsPerPage: number;
  /** The value that all hits must have, by field. A field without a value does not filter. */
  filter?: Record<string, string | undefined>;
  /** Ids of records to leave out. */
  without?: readonly string[];
}

/** Nothing is cached: hits change while the app runs, and a search is quick. */
const noCache = {
  get: <Value>(_key: unknown, find: () => Promise<Value>) => find(),
  set: async <Value>(_key: unknown, value: Value) => value,
  delete: async () => {},
  clear: async () => {},
};

interface SearchRequest {
  url: string;
  method: string;
  headers: Record<string, string>;
  data?: string | Uint8Array;
  responseTimeout: number;
}

/** Sends searches with the global `fetch`, so that tests can answer them. */
async function send({ url, method, headers, data, responseTimeout }: SearchRequest) {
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

async function createClient(): Promise<LiteClient> {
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
      // After a timeout the library tries the next host. The sandbox is the only one, so it gets more time.
      timeouts: { connect: 30_000, read: 30_000, write: 30_000 },
    }),
  });
}

let client: Promise<LiteClient> | undefined;

/** Creates the one client at the first search. Browsers may fail to load its code; then the next search tries again. */
const getClient = () =>
  (client ??= createClient().catch((error: unknown) => {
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
  const search = await getClient();
  const { results } = await search.searchForHits<Hit<Fields>>({
    requests: [{ indexName: index, query, hitsPerPage, facetFilters, filters }],
  });
  return withoutNulls(results[0]?.hits ?? []);
}
