import { SEARCH_APPLICATION_ID, SEARCH_KEY } from '@/platform/sandboxDefaults';

import { Refusal } from '../frame/Refusal';
import type { SandboxApp, SandboxContext } from '../frame/viewer';
import { search, type SearchRequest } from '../search/search';
import type { World } from '../world/World';

/** The app's credentials at the search service. The key can only search, so it may be part of the app. */
export const searchAccount = { applicationId: SEARCH_APPLICATION_ID, searchKey: SEARCH_KEY };

/** Clients send both as headers or, in browsers, as query parameters. */
function checkAccount(c: SandboxContext): void {
  const sent = (name: string) => c.req.header(name) ?? c.req.query(name);
  const isKnown =
    sent('x-algolia-application-id') === searchAccount.applicationId &&
    sent('x-algolia-api-key') === searchAccount.searchKey;
  if (!isKnown) throw new Refusal(403, 'Invalid Application-ID or API key', { status: 403 });
}

/** The hosted search. Its paths begin with "/search", because its client is given "{origin}/search" as the host. */
export function register(app: SandboxApp, world: World): void {
  app.post('/search/1/indexes/*/queries', async (c) => {
    checkAccount(c);
    const { requests = [] } = (await c.req.json()) as { requests?: (SearchRequest & { indexName: string })[] };
    return c.json({ results: requests.map(({ indexName, ...request }) => search(world, indexName, request)) });
  });

  app.post('/search/1/indexes/:index/query', async (c) => {
    checkAccount(c);
    return c.json(search(world, c.req.param('index'), await c.req.json()));
  });
}
