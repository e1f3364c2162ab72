import type { RefusalRule } from '@sandbox/frame/Trouble';
import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';

import { patience, Refusal } from '@/api/doubt';
import { http } from '@/api/http';
import { config } from '@/app/config';
import type { CollectionRecord } from '@/state/records/collection';
import { makeStore } from '@/state/store';

import { collectionsOfUrl, collectionUrl } from './collections/paths';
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

const readLists = async () => (await http.get<CollectionRecord[]>(collectionsOfUrl(robin()._id))).data;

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
  ['is done, and the answer is lost', { status: 0, isDone: true }],
  ['is given up by a gateway while the server is at work', { status: 504, takes: 100 }],
  ['is cut off while the server is at work', { status: 0, takes: 100 }],
])('what %s happens once, and is known to have happened', async (_, how) => {
  server.refuse({ ...posts, ...how, times: 1 });
  expect(await makeList('Soups')).toEqual({ what: 'Soups', result: named('Soups')[0]?._id });
  expect(named('Soups')).toHaveLength(1);
});

test.each<[string, Omit<RefusalRule, 'path'>]>([
  ['never arrives', { status: 0 }],
  ['is refused', { status: 400 }],
  ['makes the server fail', { status: 500 }],
])('what %s has failed, and the next press sends it', async (_, how) => {
  server.refuse({ ...posts, ...how, times: 1 });
  await expect(makeList('Soups')).rejects.toBeDefined();
  await makeList('Soups');
  expect(named('Soups')).toHaveLength(1);
});

test.each([
  ['the same', 'Soups', () => {}],
  ['other words', 'Stews', () => {}],
  ['the same after a restart', 'Soups', start],
])(
  'without a line nobody can say what became of it: then the next press finds out, with %s',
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

test('a change waits for the one before, which arrives late and undoes nothing', async () => {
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

test('a press that failed while the phone’s clock was ahead holds up no later one', async () => {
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

test('who has looked for the last change meanwhile does not forget the next one', async () => {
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
