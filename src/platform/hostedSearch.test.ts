import { startSandbox } from '@test/startSandbox';

import { findHits } from './hostedSearch';

const restaurants = (query: string, countryCode?: string) =>
  findHits<{ name: string; location: { countryCode: string } }>({
    index: 'prod_RESTAURANTS',
    query,
    hitsPerPage: 10,
    filter: { 'location.countryCode': countryCode },
  });

test('a filter narrows the search, and leaves it open without a value', async () => {
  const { world } = startSandbox();
  const [first] = world.restaurants.filter(({ isClosed }) => !isClosed);
  const { _id, name, countryCode } = first!;
  expect(await restaurants(name, countryCode)).toContainEqual(expect.objectContaining({ objectID: _id, name }));
  expect(await restaurants(name, countryCode === 'SG' ? 'JP' : 'SG')).not.toContainEqual(
    expect.objectContaining({ name }),
  );

  const everywhere = await restaurants('');
  expect(everywhere).toHaveLength(10);
  expect(await restaurants('', '')).toEqual(everywhere);
});

test('a hit tells nothing where its record has null', async () => {
  const hit = { objectID: '1', name: 'Oat & Co', categories: null };
  startSandbox().refuse({ path: '/indexes', status: 200, body: { results: [{ hits: [hit] }] } });
  expect(await restaurants('')).toStrictEqual([{ objectID: '1', name: 'Oat & Co' }]);
});

test('a search can fail, and the next one succeed', async () => {
  const server = startSandbox();
  server.goOffline();
  await expect(restaurants('')).rejects.toThrow();
  server.comeBack();
  expect(await restaurants('')).toHaveLength(10);
});

test('a slow answer is waited for', async () => {
  jest.useFakeTimers();
  startSandbox().beSlow(5000);
  const hits = restaurants('');
  await jest.advanceTimersByTimeAsync(6000);
  expect(await hits).toHaveLength(10);
});
