/*
 * Tests who may change a collection, and what edits, new orders, covers and removals do to it.
 * `list` is the row in the sandbox's world itself and not a copy, so the tests can see the effect
 * of a request on it directly. Where a refusal must leave everything as it was, they compare the
 * row with a clone taken earlier. robin owns the collections that are changed, and mayalim is the
 * other member.
 */
import { askSandbox } from '@test/askSandbox';

import { createSandbox, type Sandbox } from '../sandbox';
import type { Collection } from '../world/rows/posts';

let sandbox: Sandbox;
let list: Collection;
beforeEach(() => {
  sandbox = createSandbox();
  list = sandbox.world.collections.named('Tempeh, ranked');
});

const ask = (as: string, method: string, path: string, body?: object) =>
  askSandbox(sandbox, as, method, `v1/${path}`, body);

/**
 * Reads the ids anew at each call, so the result follows the changes made so far.
 */
const ids = () => list.items.map(({ _id }) => _id);
const dish = (name: string) => sandbox.world.dishes.named(name);

/**
 * Path and body are functions because `changes` is built when the module loads, before
 * `beforeEach` has set `list`.
 */
type Change = [method: string, path: (list: Collection) => string, body: (list: Collection) => object];

/**
 * Each request is one that succeeds for the owner, so a refusal can only come from who sends it.
 */
const changes: Record<string, Change> = {
  'edit it': ['PUT', ({ _id }) => `collections/${_id}`, () => ({ name: 'Mine now', description: '', tags: [] })],
  'reorder it': [
    'PUT',
    ({ _id }) => `collections/${_id}/reorder`,
    ({ items }) => ({ updatedItemsObjId: items.map(({ _id }) => _id).reverse() }),
  ],
  'remove one item from it': [
    'PUT',
    ({ _id }) => `collections/${_id}/removeItem`,
    ({ items }) => ({ collectionItemID: items[0]?._id }),
  ],
  'remove several items from it': [
    'PUT',
    ({ _id }) => `collections/${_id}/delete-items`,
    ({ items }) => ({ itemsMarkedForDeletion: [items[0]?._id] }),
  ],
  'add an item to it': [
    'POST',
    () => 'collectionItems',
    ({ _id }) => ({ collectionID: _id, type: 'dish', dish: dish('Moon dumplings')._id }),
  ],
  'delete it': ['DELETE', ({ _id }) => `collections/${_id}`, () => ({})],
};

test.each(Object.entries(changes))('only the owner of a collection can %s', async (_, [method, path, body]) => {
  // The clone is needed because `list` changes with the world. Compared with itself, it would
  // always be equal.
  const before = structuredClone(list);
  const change = (as: string) => ask(as, method, path(list), body(list));
  // The other member has to go first, as the owner's request really changes the collection, or
  // even deletes it.
  expect((await change('mayalim')).status).toBe(403);
  expect(list).toEqual(before);
  // `list` would look the same after a deletion, so the table is asked whether it still holds this
  // row.
  expect(sandbox.world.collections.get(list._id)).toBe(list);
  expect(await change('robin')).toMatchObject({ status: 200, body: { success: true } });
});

test('a new order is saved, but refused when an entry is missing or unknown', async () => {
  // Moves the first entry to the end: `[a, b, c, d]` becomes `[b, c, d, a]`.
  const [first = '', ...rest] = ids();
  const reorder = (updatedItemsObjId: string[]) =>
    ask('robin', 'PUT', `collections/${list._id}/reorder`, { updatedItemsObjId });
  expect((await reorder([...rest, first])).status).toBe(200);
  expect((await reorder(rest)).status).toBe(400);
  // This list has the right length, so it is refused only for the unknown id.
  expect((await reorder([...rest, 'stranger'])).status).toBe(404);
  const order = async (id: string) => (await ask('mayalim', 'GET', `collections/${id}/items?minimal=true`)).body.items;
  // The two refused requests must not have disturbed the order saved before them. The next line
  // reads it by the short id.
  expect(await order(list._id)).toEqual([...rest, first]);
  expect(await order(list.slugId)).toEqual([...rest, first]);
});

test('an edit with a note for an unknown entry changes nothing', async () => {
  const before = structuredClone(list);
  // Changes the name and tags along with the note, so that an edit carried out only in part would
  // show.
  const edit = (_id: string) =>
    ask('robin', 'PUT', `collections/${list._id}`, {
      name: 'Tempeh',
      description: '',
      tags: ['soy'],
      collectionItems: [{ _id, note: 'Warm!' }],
    });
  expect((await edit('stranger')).status).toBe(404);
  expect(list).toEqual(before);
  expect((await edit(ids()[0] ?? '')).status).toBe(200);
  // An empty object matches any entry, but the number of entries has to be right, so this also
  // shows that none was lost.
  expect(list).toMatchObject({ name: 'Tempeh', tags: ['soy'], items: [{ note: 'Warm!' }, {}, {}, {}] });
});

test('an edit empties the fields that it leaves out, and is refused without a name', async () => {
  // Writes into the row directly, to have something that the edit can empty.
  Object.assign(list, { description: 'Ranked by bite', tags: ['soy'] });
  const edit = (body: object) => ask('robin', 'PUT', `collections/${list._id}`, body);
  expect((await edit({ description: 'Ranked by smell' })).status).toBe(400);
  expect((await edit({ name: 'Tempeh' })).status).toBe(200);
  expect(list).toMatchObject({ name: 'Tempeh', description: '', tags: [], items: [{}, {}, {}, {}] });
});

test('the first item saved provides the cover, and after its removal the next one does', async () => {
  const { _id: collectionID } = sandbox.world.collections.named('To try');
  const save = (name: string, more = {}) =>
    ask('robin', 'POST', 'collectionItems', { collectionID, type: 'dish', dish: dish(name)._id, ...more });
  const cover = async () => (await ask('robin', 'GET', `collections/${collectionID}`)).body.image?.path;
  // Stored pictures have the sandbox's own scheme, which answers replace with a web address.
  const pictureOf = (name: string) => dish(name).image?.replace('sandbox://', 'http://sandbox.test/');

  const { item } = (await save('Moon dumplings', { isFirst: true })).body;
  // The same dish cannot be saved twice.
  expect((await save('Moon dumplings')).status).toBe(400);
  const second = (await save('Tempeh rendang')).body.item;
  // The second dish was saved without `isFirst`, so the cover stays that of the first.
  expect(await cover()).toBe(pictureOf('Moon dumplings'));

  const remove = (entry: { _id: string }, isCoverImage: boolean) =>
    ask('robin', 'PUT', `collections/${collectionID}/removeItem`, { collectionItemID: entry._id, isCoverImage });
  expect((await remove(item, true)).body.image.path).toBe(pictureOf('Tempeh rendang'));
  expect(await cover()).toBe(pictureOf('Tempeh rendang'));
  // With no entry left there is no new cover. JSON drops the undefined `image`, and only `success`
  // arrives.
  expect((await remove(second, true)).body).toEqual({ success: true });
  expect(await cover()).toBeUndefined();
});

test('there are collections of 0, 1, 30 and 200 items, and each returns all of them', async () => {
  // Indexes the collections by their number of items. Where several have the same number, the last
  // one counts.
  const sizes = new Map([...sandbox.world.collections].map((row) => [row.items.length, row]));
  for (const size of [0, 1, 30, 200]) {
    const { slugId = '' } = sizes.get(size) ?? {};
    const entries = (await ask('robin', 'GET', `collectionItems?collection=${slugId}`)).body as Record<
      string,
      { name: string }
    >[];
    expect(entries).toHaveLength(size);
    // An entry keeps its record under the name of its type, so one of type `dish` has its name at
    // `entry.dish.name`.
    expect(entries.every((entry) => entry[String(entry.type)]?.name)).toBe(true);
  }
});
