/*
 * Sends real searches through `findHits` to a sandbox that each test starts anew, and then lets
 * that sandbox answer oddly, fail or dawdle. The search client outlives a single search, so one
 * search can affect the next.
 */
import { startSandbox } from '@test/startSandbox';

import { findHits } from './hostedSearch';

const restaurants = (query: string, countryCode?: string) =>
  findHits<{ name: string; location: { countryCode: string } }>({
    index: 'prod_RESTAURANTS',
    query,
    hitsPerPage: 10,
    filter: { 'location.countryCode': countryCode },
  });

test('a filter narrows the search, and is ignored without a value', async () => {
  const { world } = startSandbox();
  const [first] = world.restaurants.filter(({ isClosed }) => !isClosed);
  const { _id, name, countryCode } = first!;
  expect(await restaurants(name, countryCode)).toContainEqual(expect.objectContaining({ objectID: _id, name }));
  // Any country but the restaurant's own will do: JP if it is in SG, otherwise SG.
  expect(await restaurants(name, countryCode === 'SG' ? 'JP' : 'SG')).not.toContainEqual(
    expect.objectContaining({ name }),
  );

  const everywhere = await restaurants('');
  expect(everywhere).toHaveLength(10);
  // An empty country counts as no value, just like the undefined one above.
  expect(await restaurants('', '')).toEqual(everywhere);
});

test('fields that are null are left out of search hits', async () => {
  const hit = { objectID: '1', name: 'Oat & Co', categories: null };
  startSandbox().refuse({ path: '/indexes', status: 200, body: { results: [{ hits: [hit] }] } });
  // The strict comparison also fails if `categories` stays as a key with the value undefined.
  expect(await restaurants('')).toStrictEqual([{ objectID: '1', name: 'Oat & Co' }]);
});

test('a search succeeds after an earlier one has failed', async () => {
  const server = startSandbox();
  server.goOffline();
  await expect(restaurants('')).rejects.toThrow();
  server.comeBack();
  // The same client is used again, so the failure must not stick to it.
  expect(await restaurants('')).toHaveLength(10);
});

test('a search succeeds when its answer takes five seconds', async () => {
  jest.useFakeTimers();
  startSandbox().beSlow(5000);
  // Not awaited yet: the fake clock has to pass the 5000 ms first, or the answer would never come.
  const hits = restaurants('');
  await jest.advanceTimersByTimeAsync(6000);
  expect(await hits).toHaveLength(10);
});
