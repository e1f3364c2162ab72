import type { RefusalRule } from '@sandbox/frame/Trouble';
import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';

import { patience, Refusal } from '@/api/doubt';
import { http } from '@/api/http';
import { config } from '@/app/config';
import type { CollectionRecord } from '@/state/records/collection';
import { makeStore } from '@/state/store';

import { memberCollectionsUrl, collectionUrl } from './collections/paths';
import { change, make, findOutcome } from './deed';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;

/** Starts the app with what the phone remembers. */
function start() {
  store = makeStore();
  logIn(server, store);
}
beforeEach(() => {
  server = startSandbox();
  start();
});

afterEach(() => jest.restoreAllMocks());

const robin = () => server.world.people.named('robin');
const own = () => server.world.collections.filter(({ user }) => user === robin()._id);
const named = (name: string) => own().filter((list) => list.name === name);

const readLists = async () => (await http.get<CollectionRecord[]>(memberCollectionsUrl(robin()._id))).data;

const makeList = (name: string) =>
  store.dispatch(
    make({
      about: 'new list',
      what: name,
      async send() {
        const { data } = await http.post(config.api.collections, { name });
        if (!data.collection) throw new Refusal();
        return data.collection._id as string;
      },
      look: async (tried) => (await readLists()).find((list) => list.name === tried)?._id,
    }),
  );

const posts = { method: 'POST', path: 'v1/collections' };
const reads = { method: 'GET', path: 'v1/collections' };

test.each<[string, Omit<RefusalRule, 'path'>]>([
  ['is answered', { takes: 1 }],
  ['takes long', { takes: 100 }],
  ['loses its response', { status: 0, isDone: true }],
  ['is given up by a gateway while the server is working', { status: 504, takes: 100 }],
  ['loses its connection while the server is working', { status: 0, takes: 100 }],
])('a request that %s is carried out once, and is known to have succeeded', async (_, how) => {
  server.refuse({ ...posts, ...how, times: 1 });
  expect(await makeList('Soups')).toEqual({ what: 'Soups', result: named('Soups')[0]?._id });
  expect(named('Soups')).toHaveLength(1);
});

test.each<[string, Omit<RefusalRule, 'path'>]>([
  ['never arrives', { status: 0 }],
  ['is refused', { status: 400 }],
  ['causes a server error', { status: 500 }],
])('a request that %s fails, and the next try sends it again', async (_, how) => {
  server.refuse({ ...posts, ...how, times: 1 });
  await expect(makeList('Soups')).rejects.toBeDefined();
  await makeList('Soups');
  expect(named('Soups')).toHaveLength(1);
});

test.each([
  ['the same name', 'Soups', () => {}],
  ['another name', 'Stews', () => {}],
  ['the same name after a restart', 'Soups', start],
])(
  'when the outcome is unknown, the next try with %s finds that the first one succeeded',
  async (_, next, meanwhile) => {
    server.refuse({ ...posts, status: 0, takes: 100, times: 1 });
    server.refuse({ ...reads, status: 0, times: 1 });
    await expect(makeList('Soups')).rejects.toBeDefined();
    meanwhile();
    expect(await makeList(next)).toMatchObject({ what: 'Soups' });
    expect([named('Soups').length, named('Stews').length]).toEqual([1, 0]);
    // The earlier try is settled by then: this makes another list.
    await makeList('Soups');
    expect(named('Soups')).toHaveLength(2);
  },
);

test('a change waits for the one before, which cannot undo it by arriving late', async () => {
  const { _id } = own()[0]!;
  const rename = (name: string) =>
    store.dispatch(
      change({
        about: `list ${_id}`,
        what: name,
        send: async () => (await http.put(collectionUrl(_id), { _id, name })).status,
        look: async (tried) => (await readLists()).find((list) => list._id === _id && list.name === tried) && 200,
      }),
    );
  server.refuse({ method: 'PUT', path: _id, status: 504, takes: 120, times: 1 });
  await Promise.all([rename('Three'), rename('Thirty-three')]);
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(server.world.collections.get(_id)?.name).toBe('Thirty-three');
});

test('a try that failed while the phone’s clock was ahead does not block later ones', async () => {
  await readLists();
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 86_400_000);
  server.goOffline();
  await expect(makeList('Soups')).rejects.toBeDefined();
  jest.restoreAllMocks();
  server.comeBack();
  await makeList('Soups');
  expect(named('Soups')).toHaveLength(1);
});

test('finding out about an earlier change does not make the app forget the next one', async () => {
  jest.replaceProperty(patience, 'untilOver', 0);
  const lost = new Error('The line is dead');
  const about = 'something';
  const first = { about, what: 1, send: () => Promise.reject(lost), look: () => Promise.reject(lost) };
  await expect(store.dispatch(change(first))).rejects.toBe(lost);

  let end = () => {};
  const look = () => new Promise<undefined>((resolve) => (end = () => resolve(undefined)));
  const looking = store.dispatch(findOutcome({ about, look }));
  const send = async () => {
    end();
    await looking;
    throw lost;
  };
  const second = { about, what: 2, send, look: async (tried: number) => (tried === 2 ? 'done' : undefined) };
  expect(await store.dispatch(change(second))).toEqual({ what: 2, result: 'done' });
});
