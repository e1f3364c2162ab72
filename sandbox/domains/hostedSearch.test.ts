/*
 * Tests the sandbox's hosted search through the real Algolia client, so that requests and answers
 * have to fit what that client expects. The client's requester is replaced by one that hands each
 * request straight to the sandbox, without a network. The tests cover word matching, filters,
 * paging, refusals and delayed reads.
 */
import { liteClient, type SearchResponse } from 'algoliasearch/lite';

import { createSandbox, type Sandbox } from '../sandbox';
import type { Hit } from '../search/indexes';
import { searchAccount } from './hostedSearch';

let sandbox: Sandbox;
// A fresh sandbox for each test keeps changes, such as the renamed member below, out of the
// others. The requester reads this variable when it sends, so it reaches the current one.
beforeEach(() => {
  sandbox = createSandbox();
});

/** The service's own client, whose requests go to the sandbox. */
const client = ({ applicationId, searchKey } = searchAccount) =>
  liteClient(applicationId, searchKey, {
    hosts: [{ url: 'sandbox.test/search', accept: 'readWrite', protocol: 'http' }],
    requester: {
      // The status is passed on as it is, and the client itself turns 403 or 404 into a rejection.
      async send({ url, method, headers, data }) {
        const answer = await sandbox.fetch(new Request(url, { method, headers, body: data as string }));
        return { content: await answer.text(), status: answer.status, isTimedOut: false };
      },
    },
  });

/**
 * The extra parameters are spread last, so they can replace the page size of 10.
 */
async function find(indexName: string, query: string, more: object = {}) {
  const { results } = await client().search({ requests: [{ indexName, query, hitsPerPage: 10, ...more }] });
  const { hits, ...result } = results[0] as SearchResponse<Hit>;
  return { ...result, hits, names: hits.map(({ name }) => name) };
}

// Words in a query match the beginnings of words: "gre fo" finds "Green Fork", but "ork" does not.
// The last row finds a member by a text that the shown name "jonas_b" does not contain. The order
// of the names counts too.
test.each([
  ['the beginning of a word', 'prod_RESTAURANTS', 'gre fo', ['Green Fork', 'Telok Ayer Green Food Hall']],
  ['the middle of a word', 'prod_RESTAURANTS', 'ork', []],
  ['a query without accents', 'prod_RESTAURANTS', 'betterave masquee', ['La Betterave Masquée']],
  ['a word in a text without spaces', 'prod_RESTAURANTS', 'はな', ['豆腐屋はな']],
  ['a brand', 'prod_BRANDS', 'NUTC', ['Nutcraft']],
  ['part of a member’s name', 'prod_TAGGABLES', 'berger', ['jonas_b']],
])('%s (%s: "%s") finds %j', async (_, index, query, names) => {
  expect((await find(index, query)).names).toEqual(names);
});

// In facetFilters the outer list means "and", an inner list means "or", and a leading minus
// excludes. The fourth row reads (GB or DE) and not DE, which leaves GB. An empty value matches no
// restaurant.
test.each([
  [{ filters: 'location.countryCode:GB' }, ['GB']],
  [{ facetFilters: ['location.countryCode:GB'] }, ['GB']],
  [{ filters: 'location.countryCode:GB OR (location.countryCode:DE AND NOT name:Krautliebe)' }, ['DE', 'GB']],
  [{ facetFilters: [['location.countryCode:GB', 'location.countryCode:DE'], 'location.countryCode:-DE'] }, ['GB']],
  [{ facetFilters: ['location.countryCode:'] }, []],
])('the filter %j leaves restaurants in %j', async (filter, countries) => {
  // The large page keeps a country from being missed because its restaurants come after the first
  // ten.
  const { hits } = await find('prod_RESTAURANTS', '', { ...filter, hitsPerPage: 100 });
  const found = hits.map((hit) => (hit.location as { countryCode: string }).countryCode);
  expect([...new Set(found)].sort()).toEqual(countries);
});

test('hits come in pages of ten, those with the most reviews first', async () => {
  const pages = await Promise.all([0, 1, 2].map((page) => find('prod_RESTAURANTS', '', { page })));
  const ids = pages.flatMap(({ hits }) => hits.map(({ objectID }) => objectID));
  // Thirty different ids from three pages of ten show that no hit appears on two pages.
  expect(new Set(ids).size).toBe(30);
  expect(pages[0]).toMatchObject({ page: 0, hitsPerPage: 10, query: '', hits: { length: 10 } });
  const counts = pages.flatMap(({ hits }) => hits.map((hit) => Number(hit.dishReviews)));
  // The counts are joined across the pages, so the order has to hold from one page to the next as
  // well. Equal counts may follow each other.
  expect(counts).toEqual(counts.toSorted((a, b) => b - a));
});

test('wrong keys, wrong applications and unknown indexes are refused', async () => {
  const search = (account: typeof searchAccount, indexName: string) =>
    client(account).search({ requests: [{ indexName, query: '' }] });
  await expect(search({ ...searchAccount, searchKey: 'guessed' }, 'prod_BRANDS')).rejects.toMatchObject({
    status: 403,
  });
  await expect(search({ ...searchAccount, applicationId: 'OTHER' }, 'prod_BRANDS')).rejects.toMatchObject({
    status: 403,
  });
  // The account is right here, so the refusal is about the index alone.
  await expect(search(searchAccount, 'prod_SECRETS')).rejects.toMatchObject({ status: 404 });
});

test('while reads are behind, a search finds changes only after the delay', async () => {
  const { clock, people } = sandbox.world;
  // The delay has to be set before the rename, so that the rename falls under it.
  sandbox.beBehind(2000);
  const headers = { Authorization: `bearer ${sandbox.tokenOf('robin')}`, 'Content-Type': 'application/json' };
  const url = `http://sandbox.test/api/v1/users/${people.named('robin')._id}/update/username`;
  await sandbox.fetch(new Request(url, { method: 'PUT', headers, body: JSON.stringify({ newUsername: 'rosemary' }) }));
  expect((await find('prod_TAGGABLES', 'rosemary')).names).toEqual([]);
  // The sandbox's own clock is moved on, so the test does not really wait two seconds.
  clock.pass(2000);
  expect((await find('prod_TAGGABLES', 'rosemary')).names).toEqual(['rosemary']);
});
