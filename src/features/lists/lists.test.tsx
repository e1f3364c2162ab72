import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { failures } from '@sandbox/refuseInTurn';
import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { endSession } from '@/api/session/session';
import { flashStore, hideFlashMessage } from '@/components/flash/showFlashMessage';
import { NavigationService } from '@/navigation/NavigationService';
import { shownDialogs } from '@/platform/dialogs.web';
import { LOG_OUT } from '@/state/auth/actionTypes';
import { selectIsSaved } from '@/state/collections/selectors';
import { makeStore } from '@/state/store';

import { EditCollection } from './editing/EditCollection';
import { Collection } from './list/Collection';
import { ManageCollection } from './managing/ManageCollection';
import { Collections } from './overview/Collections';
import { sortLists } from './overview/sortLists';
import { AddToCollection } from './saving/AddToCollection';
import { CreateNewCollection } from './saving/CreateNewCollection';
import { RemoveFromCollection } from './saving/RemoveFromCollection';

jest.useFakeTimers();

const screens = {
  AddToCollection,
  Collection,
  Collections,
  CreateNewCollection,
  EditCollection,
  ManageCollection,
  RemoveFromCollection,
};

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  logIn(server, store);
  hideFlashMessage();
  shownDialogs.length = 0;
});
afterEach(() => NavigationService.setTopLevelNavigator(null));

const settle = (milliseconds = 300) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

async function open(name: keyof typeof screens, params: object) {
  const others = ['Dish', 'LikedBy', 'Profile', 'SimpleSignUp'];
  const navigation = renderOverHome({ name, params, screens, others, store });
  await settle();
  return {
    where: () => navigation.getCurrentRoute()?.name,
    stack: () => navigation.getRootState()?.routes.map((route) => route.name),
  };
}

/** Finds any number of texts, since a screen below the one in front stays mounted. */
const shows = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
const press = async (name: string | RegExp, wait?: number) => {
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!);
  await settle(wait);
};
/** The texts that screen readers announce. */
const said = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
const write = (label: string, text: string) => fireEvent.changeText(screen.getAllByLabelText(label).at(-1)!, text);
const asked = (method: string, part: string) =>
  server.requests.filter((request) => request.method === method && request.path.includes(part));

const listNamed = (name: string) => server.world.collections.named(name);
const dishNamed = (name: string) => {
  const { _id, image } = server.world.dishes.named(name);
  return { _id, name, image: { path: image } };
};
const namesIn = (list: string) =>
  listNamed(list).items.map(
    ({ entity }) => (server.world.dishes.get(entity) ?? server.world.products.get(entity))?.name,
  );

describe('a list', () => {
  test.each([
    ['its short id', ({ slugId }: { slugId: string; _id: string }) => slugId],
    ['its long id', ({ _id }: { slugId: string; _id: string }) => _id],
  ])('opens by %s, with the notes of its owner', async (_, idOf) => {
    await open('Collection', { collection: { _id: idOf(listNamed('Soups that fix everything')) } });
    for (const text of ['mayalim', 'Midnight shiitake ramen', 'Heartbreak. They have corner seats.']) {
      expect(screen.getByText(text)).toBeOnTheScreen();
    }
    expect(screen.queryByText('Edit')).toBeNull();
  });

  test('keeps a clap when an outdated answer arrives later', async () => {
    const { _id } = listNamed('Supermarkt, aber schön');
    await open('Collection', { collection: { _id } });
    const answer = server.fetch;
    jest.spyOn(server, 'fetch').mockImplementationOnce(async (request) => {
      const early = await answer(request);
      await new Promise((resolve) => setTimeout(resolve, 2000));
      return early;
    });
    act(() => NavigationService.push('Collection', { collection: { _id }, previousScreen: 'feed' }));
    await settle();
    await press('clap', 5000);
    expect(screen.getAllByText(/^1\sclap$/).length).toBeGreaterThan(0);
  });

  test('says that it is empty, also when opened by its short id', async () => {
    await open('Collection', { collection: { _id: listNamed('Next trip').slugId } });
    expect(screen.getByText('There are no items in this list yet')).toBeOnTheScreen();
  });

  test('is not treated as the viewer’s own, even if a link says so', async () => {
    const { _id, items } = listNamed('Soups that fix everything');
    await open('Collection', { collection: { _id }, isViewer: true });
    expect([shows('Edit'), shows('Follow') || shows('Following')]).toEqual([false, true]);
    expect(selectIsSaved(store.getState(), 'dish', items[0]!.entity)).toBe(false);
    screen.unmount();
    await open('EditCollection', { collectionID: _id });
    expect(shows('No list found')).toBe(true);
  });

  test('offers neither "Follow" nor "Edit" before the viewer is known', async () => {
    store = makeStore();
    await open('Collection', { collection: { _id: listNamed('Tempeh, ranked')._id } });
    expect([shows('Tempeh, ranked'), shows('Follow'), shows('Edit')]).toEqual([true, false, false]);
    act(() => void logIn(server, store));
    expect([shows('Follow'), shows('Edit')]).toEqual([false, true]);
  });

  test('gets its own clap after another list above it was closed', async () => {
    const [below, above] = [listNamed('Supermarkt, aber schön'), listNamed('Una sola cosa')];
    await open('Collection', { collection: { _id: below.slugId } });
    act(() => NavigationService.push('Collection', { collection: { _id: above.slugId } }));
    await settle();
    act(() => NavigationService.back());
    await settle();
    expect(screen.getByText('Supermarkt, aber schön')).toBeOnTheScreen();
    await press('clap');
    const { likedCollections } = server.world.people.named('robin');
    expect([below, above].map(({ _id }) => likedCollections.includes(_id))).toEqual([true, false]);
  });

  test.each([null, undefined, {}, { _id: '../users' }, { _id: '123456789' }])(
    'is not found for %j, and no request is sent',
    async (collection) => {
      await open('Collection', { collection });
      expect(screen.getByText('No list found')).toBeOnTheScreen();
      expect(asked('GET', 'ollection')).toEqual([]);
    },
  );

  test.each(['/items', '/collectionItems', 'platform='])(
    'offers a retry when the request to "%s" fails',
    async (part) => {
      server.refuse({ path: part.startsWith('/') ? part : /collections\/[\da-f]+$/, status: 500 });
      await open('Collection', { collection: { _id: listNamed('Soups that fix everything')._id } });
      await settle(30_000);
      expect([shows('No list found'), shows('Retry')]).toEqual([false, true]);
      server.comeBack();
      await press('Retry');
      expect(screen.getByText('Midnight shiitake ramen')).toBeOnTheScreen();
    },
  );
});

describe('the lists of a member', () => {
  test('offer a retry after a failure instead of claiming to be empty', async () => {
    server.goOffline();
    await open('Collections', { username: 'mayalim' });
    await settle(70_000);
    expect([shows('This member has not created any lists yet'), shows('Retry')]).toEqual([false, true]);
    server.comeBack();
    await press('Retry');
    expect(shows('Soups That Fix Everything')).toBe(true);
  });

  test.each([
    ['date', ['apples', 'Beets', ' Corn', 'undated']],
    ['alphabetical', ['Beets', ' Corn', 'apples', 'undated']],
  ] as const)('in %s order are %j', (order, names) => {
    const lists = [
      { name: 'Beets', lastManagedAt: '2024-02-01' },
      { name: ' Corn', lastManagedAt: '2024-01-01T10:00:00Z' },
      { name: 'apples', lastManagedAt: '2024-03-01' },
      { name: 'undated' },
    ];
    expect(sortLists(lists, order).map(({ name }) => name)).toEqual(names);
  });
});

describe('saving an item to a list', () => {
  const dumplings = () => ({ type: 'dish', dish: dishNamed('Moon dumplings'), screen: 'feed' });
  const toTry = () => listNamed('To try');

  test('adds the item once for several presses, closes the screen, and sets the cover of an empty list', async () => {
    const { where } = await open('AddToCollection', dumplings());
    server.beSlow(1000);
    await press('To Try', 100);
    await press('To Try', 100);
    await press('Take Visitors Here', 100);
    expect(screen.getAllByLabelText('loading')).toHaveLength(1);
    await settle(3000);
    expect(where()).toBe('Home');
    expect(asked('POST', 'collectionItems').map(({ body }) => body)).toEqual([
      expect.objectContaining({ isFirst: true }),
    ]);
    expect(toTry().items).toHaveLength(1);
  });

  test.each(['AddToCollection', 'CreateNewCollection', 'RemoveFromCollection'] as const)(
    'opens %s even with invalid params from an address',
    async (name) => {
      await open(name, { type: 'boat', dish: null });
      expect(shows(/^(Add to|Remove from) list$/)).toBe(true);
    },
  );

  test('updates the page of the list if it is open below', async () => {
    await open('Collection', { collection: { _id: toTry()._id } });
    expect(shows('Items you save to this list will appear here')).toBe(true);
    act(() => NavigationService.push('AddToCollection', dumplings() as object));
    await settle();
    await press('To Try', 1000);
    expect(screen.getByText('Moon Dumplings')).toBeOnTheScreen();
  });

  test('offers a single retry when the lists fail to load', async () => {
    server.refuse({ path: '/collections', status: 500 });
    await open('AddToCollection', dumplings());
    expect(screen.getAllByRole('button', { name: 'Retry' })).toHaveLength(1);
    server.comeBack();
    await press('Retry');
    expect(shows('To Try')).toBe(true);
  });

  test('does not offer lists that already contain the item', async () => {
    await open('AddToCollection', { type: 'dish', dish: dishNamed('Tempeh rendang') });
    expect([shows('To Try'), shows('Tempeh, Ranked')]).toEqual([true, false]);
  });

  test('shows an error after a failure, and the next try saves once', async () => {
    server.refuse({ path: '/collectionItems', status: 500 });
    const { where } = await open('AddToCollection', dumplings());
    expect(shows(/There was an error saving/)).toBe(false);
    await press('To Try');
    expect(shows(/There was an error saving/)).toBe(true);
    await press('Done');
    server.comeBack();
    await press('To Try');
    expect([where(), toTry().items.length]).toEqual(['Home', 1]);
  });

  test('does not cover the form for a new list with the error of an earlier save', async () => {
    server.refuse({ path: '/collectionItems', status: 500 });
    const { where } = await open('AddToCollection', dumplings());
    server.beSlow(1000);
    await press('To Try', 100);
    await press('Create new list', 5000);
    expect([where(), shows(/There was an error saving/)]).toEqual(['CreateNewCollection', false]);
    expect(flashStore.get()?.message).toMatch(/There was an error saving/);
  });

  test('no longer offers a list that was deleted elsewhere', async () => {
    await open('AddToCollection', dumplings());
    server.world.collections.remove(toTry()._id);
    await press('To Try');
    await press('Done');
    expect([shows('To Try'), shows('Take Visitors Here')]).toEqual([false, true]);
  });

  test('does not close the screen for another item that was opened meanwhile', async () => {
    const { stack } = await open('AddToCollection', dumplings());
    server.beSlow(1000);
    await press('To Try', 100);
    await press('close', 100);
    act(() => NavigationService.push('AddToCollection', { type: 'dish', dish: dishNamed('Tempeh rendang') }));
    await settle(3000);
    expect(toTry().items).toHaveLength(1);
    expect(stack()).toEqual(['Home', 'AddToCollection']);
  });

  test('needs a unique name for a new list, and keeps it in the field after a failure', async () => {
    const { where } = await open('AddToCollection', dumplings());
    await press('Create new list');
    const create = () => press('Create new list');
    for (const [name, problem] of [
      ['  ', 'A list name is required'],
      [' to TRY ', 'This list name already exists'],
    ] as const) {
      write('List name', name);
      await create();
      expect(shows(problem)).toBe(true);
    }
    write('List name', `${'x'.repeat(79)}🥟`);
    expect(screen.getByText('79/80')).toBeOnTheScreen();
    write('List name', 'Dumplings');
    server.goOffline();
    await create();
    await settle(70_000);
    expect(shows(/There was an error saving/)).toBe(true);
    await press('Done');
    server.comeBack();
    // The list is made, but the item is not saved there. The next press does that.
    server.refuse({ path: '/collectionItems', status: 500, times: 1 });
    await create();
    await press('Done');
    await create();
    expect([where(), namesIn('Dumplings')]).toEqual(['Home', ['Moon dumplings']]);
    expect(server.world.collections.filter(({ name }) => name === 'Dumplings')).toHaveLength(1);
  });

  test('reports a failed removal after the screen has closed', async () => {
    server.refuse({ path: '/removeItem', status: 500 });
    const dish = dishNamed('Tempeh rendang');
    const { where } = await open('RemoveFromCollection', { type: 'dish', dish });
    expect([shows('Tempeh, Ranked'), shows('To Try')]).toEqual([true, false]);
    await press('Tempeh, Ranked');
    expect(where()).toBe('Home');
    expect(flashStore.get()?.message).toBe('Could not remove Tempeh rendang from Tempeh, ranked. Please try again.');
    expect(selectIsSaved(store.getState(), 'dish', dish._id)).toBe(true);
  });
});

describe('reordering a list', () => {
  const ranking = () => listNamed('Tempeh, ranked');
  const manage = () => open('ManageCollection', { collectionID: ranking()._id });
  const order = () =>
    screen.getAllByRole('checkbox').map(({ props }) => String(props.accessibilityLabel).toLowerCase());
  const saveElsewhere = () => {
    const { _id } = server.world.dishes.named('Moon dumplings');
    ranking().items.push({ _id: 'f'.repeat(24), type: 'dish', entity: _id, note: '' });
  };

  test('keeps items that were saved elsewhere meanwhile at the end', async () => {
    await manage();
    await press(/^Move down: Tempeh Rendang/);
    saveElsewhere();
    await press('Save');
    expect(shows('There was an error reordering your list')).toBe(true);
    const wanted = ['green nasi lemak', 'tempeh rendang', 'classic tempeh', 'smoky tempeh strips', 'moon dumplings'];
    expect(order()).toEqual(wanted);
    await press('Save');
    expect(namesIn('Tempeh, ranked').map((name) => name?.toLowerCase())).toEqual(wanted);

    screen.unmount();
    await manage();
    expect(order()).toEqual(wanted);
  });

  test('still works when the dish of an entry has been deleted', async () => {
    const [first, ...rest] = ranking().items.map(({ _id }) => _id);
    server.world.dishes.remove(ranking().items[0]!.entity);
    await manage();
    await press(/^Move down: Green/);
    await press('Save');
    expect(shows('There was an error reordering your list')).toBe(false);
    expect(ranking().items.map(({ _id }) => _id)).toEqual([rest[1], rest[0], rest[2], first]);
  });

  test('keeps moves made while a removal and a save are under way', async () => {
    await manage();
    await press(/^Move up: Smoky/);
    server.beSlow(1000);
    fireEvent.press(screen.getByRole('checkbox', { name: 'Green Nasi Lemak' }));
    await press('Remove', 100);
    await press('Save', 100);
    await press(/^Move up: Smoky/, 100);
    await settle(5000);
    const wanted = ['tempeh rendang', 'smoky tempeh strips', 'classic tempeh'];
    expect([order(), shows('There was an error reordering your list')]).toEqual([wanted, false]);
    server.comeBack();
    await press('Save');
    expect(namesIn('Tempeh, ranked').map((name) => name?.toLowerCase())).toEqual(wanted);
  });

  test('reports a refused order once, also after leaving the screen', async () => {
    const { where } = await manage();
    server.refuse({ path: '/reorder', status: 500 });
    await press(/^Move up: Classic/);
    said.mockClear();
    for (const tries of [1, 2]) {
      await press('Save');
      expect([shows('There was an error reordering your list'), flashStore.get()]).toEqual([true, null]);
      expect(said).toHaveBeenCalledTimes(tries);
    }
    server.beSlow(1000);
    await press('Save', 100);
    await press('back', 100);
    expect([where(), flashStore.get()]).toEqual(['Home', null]);
    await settle(3000);
    expect(flashStore.get()?.message).toBe('There was an error reordering your list');
    server.comeBack();
    screen.unmount();
    await manage();
    await press('Save');
    expect(namesIn('Tempeh, ranked')[1]).toBe('Classic tempeh');
  });

  test('reports a failed save, and finds no list any more, when the list was deleted elsewhere', async () => {
    await manage();
    server.world.collections.remove(ranking()._id);
    await press(/^Move up: Classic/);
    await press('Save');
    expect([shows('There was an error reordering your list'), shows('No list found')]).toEqual([true, true]);
  });

  test('selects items again, with a message, when they could not be removed', async () => {
    await manage();
    server.refuse({ path: '/delete-items', status: 500 });
    fireEvent.press(screen.getByRole('checkbox', { name: 'Classic Tempeh' }));
    await press('Remove');
    expect(screen.getByRole('checkbox', { name: 'Classic Tempeh' })).toBeChecked();
    expect(flashStore.get()?.message).toBe('Your selection could not be removed. Please try again.');
  });

  test('treats changes as done when only their response was lost', async () => {
    await manage();
    const lose = (path: string, method = 'PUT') =>
      server.refuse({ path, method, ...failures['is done but unanswered']!, times: 1 });
    lose('/delete-items');
    fireEvent.press(screen.getByRole('checkbox', { name: 'Classic Tempeh' }));
    await press('Remove');
    expect(order()).toEqual(['tempeh rendang', 'green nasi lemak', 'smoky tempeh strips']);
    lose('/reorder');
    await press(/^Move up: Smoky/);
    await press('Save');
    expect([shows('There was an error reordering your list'), flashStore.get()?.message]).toEqual([false, '']);

    const { _id } = ranking();
    act(() => NavigationService.push('EditCollection', { collectionID: _id }));
    await settle();
    lose(_id, 'DELETE');
    await press('Delete list');
    act(() => shownDialogs.at(-1)!.press('Delete'));
    await settle();
    expect([shows('No list found'), flashStore.get()?.message]).toEqual([false, '']);
  });

  test('asks before leaving unsaved moves', async () => {
    const { where } = await manage();
    fireEvent.press(screen.getByRole('checkbox', { name: 'Classic Tempeh' }));
    await press(/^Move up: Classic/);
    await press('back');
    expect([where(), shownDialogs.length]).toEqual(['ManageCollection', 1]);
    act(() => shownDialogs[0]!.press('Continue'));
    await settle();
    expect(where()).toBe('Home');
  });
});

describe('editing a list', () => {
  let ranking: ReturnType<typeof listNamed>;
  beforeEach(() => {
    ranking = listNamed('Tempeh, ranked');
  });
  const edit = () => open('EditCollection', { collectionID: ranking._id });
  const noteFields = () => screen.getAllByLabelText(/^Add notes: /);

  test('sends all fields and the changed notes, and leaves no form to go back to', async () => {
    const { stack } = await edit();
    write('Name', ' TEMPEH, ranked ');
    fireEvent.changeText(noteFields()[1]!, 'Gre');
    fireEvent.changeText(noteFields()[1]!, 'Green!');
    write('Tags', 'Soy, Warm (not hot, please)');
    await press('Save');
    const { _id, name, tags, items } = ranking;
    expect({ name, tags }).toEqual({
      name: 'TEMPEH, ranked',
      tags: ['tempeh', 'singapore', 'soy', 'warm (not hot, please)'],
    });
    expect(asked('PUT', _id).at(-1)?.body).toEqual({
      ...{ _id, name, tags, platform: expect.any(String) },
      description: expect.stringMatching(/^A serious scientific project/),
      collectionItems: [{ _id: items[1]!._id, note: 'Green!' }],
    });
    expect(stack()).toEqual(['Home', 'Collections']);
    await press('clickable header');
    expect(shownDialogs).toEqual([]);
  });

  test('starts with changes from another phone, and keeps those made there meanwhile', async () => {
    await open('Collection', { collection: { _id: ranking._id } });
    ranking.description = 'Written on the other phone.';
    await press('Edit');
    expect(screen.getByLabelText('Description').props.value).toBe('Written on the other phone.');
    write('Name', 'Tempeh for ever');
    write('Description', 'Or not.');
    write('Description', 'Written on the other phone.');
    fireEvent.changeText(noteFields()[1]!, 'Green!');
    Object.assign(ranking, { description: 'And once more.', tags: ['elsewhere'] });
    ranking.items[0]!.note = 'Also there.';
    server.refuse({ path: ranking._id, method: 'PUT', status: 500, times: 1 });
    await press('Save');
    await press('Save');
    expect(ranking).toMatchObject({
      name: 'Tempeh for ever',
      description: 'And once more.',
      tags: ['elsewhere'],
      items: [{ note: 'Also there.' }, { note: 'Green!' }, {}, {}],
    });
  });

  test('drops the note of an item that is removed', async () => {
    await edit();
    fireEvent.changeText(noteFields()[0]!, 'Not any more.');
    fireEvent.changeText(noteFields()[1]!, 'Green!');
    await press('Manage list');
    fireEvent.press(screen.getByRole('checkbox', { name: 'Tempeh Rendang' }));
    await press('Remove');
    await press('back');
    await press('Save');
    expect(ranking.items.map(({ note }) => note)).toEqual(['Green!', 'Buy it warm.', '']);
  });

  test.each(Object.keys(failures))('keeps the text until it is saved when a request %s', async (how) => {
    const { where } = await edit();
    write('Description', 'All of them.');
    server.refuse({ path: ranking._id, method: 'PUT', ...failures[how]!, times: 1 });
    await press('Save');
    const isDone = Boolean(failures[how]!.isDone);
    expect([where(), shows(/There was a problem updating/)]).toEqual([
      isDone ? 'Collections' : 'EditCollection',
      !isDone,
    ]);
    if (!isDone) expect(said.mock.lastCall?.[0]).toMatch(/There was a problem updating/);
    if (!isDone) await press('Save');
    expect(ranking.description).toBe('All of them.');
    expect(where()).toBe('Collections');
  });

  test('can restore the previous text after a save with an unknown outcome', async () => {
    await edit();
    const before = ranking.description;
    const put = (description: string, note: string) => {
      write('Description', description);
      fireEvent.changeText(noteFields()[1]!, note);
    };
    put('All of them.', 'Green!');
    server.refuse({ path: ranking._id, method: 'PUT', status: 0, isDone: true, times: 1 });
    server.refuse({ path: 'ollection', status: 0, spare: 1 });
    await press('Save', 70_000);
    expect(ranking).toMatchObject({ description: 'All of them.', items: [{}, { note: 'Green!' }, {}, {}] });
    server.comeBack();
    put(before, '');
    await press('Save');
    expect(ranking).toMatchObject({ description: before, items: [{}, { note: '' }, {}, {}] });
  });

  test('can be left without a question during a save, and restores the text if that fails', async () => {
    const { where } = await edit();
    const openAgain = async () => {
      act(() => NavigationService.push('EditCollection', { collectionID: ranking._id }));
      await settle(1100);
      return [screen.getByLabelText('Name').props.value, noteFields()[0]!.props.value, shows('soy')];
    };
    write('Name', 'Tempeh for ever');
    write('Tags', 'soy');
    fireEvent.changeText(noteFields()[0]!, 'Not any more.');
    server.refuse({ path: ranking._id, method: 'PUT', status: 500, times: 1 });
    server.beSlow(2000);
    await press('Save', 100);
    await press('back', 100);
    expect([where(), shownDialogs]).toEqual(['Home', []]);
    await settle(6000);
    expect(flashStore.get()?.message).toMatch(/There was a problem updating/);

    server.comeBack();
    const input = ['Tempeh for ever', 'Not any more.', true];
    expect(await openAgain()).toEqual(input);
    // While the input is being saved, the form shows it as well, but cannot send it a second time.
    server.beSlow(2000);
    await press('Save', 100);
    await press('back', 100);
    server.beSlow(0);
    expect(await openAgain()).toEqual(input);
    await press('Save');
    await settle(3000);
    expect(asked('PUT', ranking._id)).toHaveLength(2);
    expect([ranking.name, ranking.tags.at(-1), ranking.items[0]?.note]).toEqual([
      'Tempeh for ever',
      'soy',
      'Not any more.',
    ]);
    await press('back');
    expect([where(), shownDialogs]).toEqual(['Home', []]);
  });

  test.each([
    ['discarded changes', 'Tempeh for ever', true],
    ['a space that changed nothing', 'Tempeh, ranked ', false],
  ])('neither restores nor saves %s', async (_, name, isAsked) => {
    const { where } = await edit();
    write('Name', name);
    await press('back');
    expect(shownDialogs).toHaveLength(isAsked ? 1 : 0);
    if (isAsked) act(() => shownDialogs[0]!.press('Continue'));
    await settle();
    expect(where()).toBe('Home');
    ranking.name = 'Named on the other phone';
    act(() => NavigationService.push('EditCollection', { collectionID: ranking._id }));
    await settle();
    expect(screen.getByLabelText('Name').props.value).toBe('Named on the other phone');
    write('Description', 'All of them.');
    await press('Save');
    expect(asked('PUT', ranking._id).map(({ body }) => body)).toEqual([
      expect.objectContaining({ name: 'Named on the other phone', description: 'All of them.' }),
    ]);
  });

  test('restores unsaved text after the session has ended', async () => {
    await edit();
    write('Name', 'Tempeh for ever');
    act(() => {
      endSession();
      store.dispatch({ type: LOG_OUT });
    });
    expect(screen.queryByLabelText('Name')).toBeNull();
    act(() => void logIn(server, store));
    screen.unmount();
    await edit();
    expect(screen.getByLabelText('Name').props.value).toBe('Tempeh for ever');
  });

  test('reports a failed save when the list was deleted elsewhere, and can then be left without a question', async () => {
    const { where } = await open('Collection', { collection: { _id: ranking._id } });
    await press('Edit');
    write('Name', 'Tempeh for ever');
    server.world.collections.remove(ranking._id);
    await press('Save');
    expect(flashStore.get()?.message).toMatch(/There was a problem updating/);
    expect(shows('No list found')).toBe(true);
    await press('back');
    expect([where(), shownDialogs, shows('Edit')]).toEqual(['Collection', [], false]);
    expect(shows('No list found')).toBe(true);
  });

  test('saves the other notes when an item was removed elsewhere', async () => {
    await edit();
    fireEvent.changeText(noteFields()[0]!, 'Not any more.');
    fireEvent.changeText(noteFields()[1]!, 'Green!');
    ranking.items.shift();
    await press('Save');
    expect(ranking.items.map(({ note }) => note)).toEqual(['Green!', 'Buy it warm.', '']);
  });

  test('keeps the changes of two lists apart', async () => {
    await edit();
    write('Name', 'Tempeh for ever');
    act(() => NavigationService.push('EditCollection', { collectionID: listNamed('To try')._id }));
    await settle();
    write('Name', 'Tried');
    await press('back');
    act(() => shownDialogs[0]!.press('Continue'));
    await settle();
    await press('Save');
    expect([ranking.name, listNamed('To try').items]).toEqual(['Tempeh for ever', []]);
  });

  test('shows the same unsaved text on two pages of one list', async () => {
    const { stack } = await edit();
    write('Name', 'Tempeh for ever');
    fireEvent.changeText(noteFields()[1]!, 'Green!');
    act(() => NavigationService.push('Collection', { collection: { _id: ranking._id } }));
    await settle();
    await press('Edit');
    expect(screen.getByLabelText('Name').props.value).toBe('Tempeh for ever');
    await press('Save');
    expect([ranking.name, ranking.items[1]?.note]).toEqual(['Tempeh for ever', 'Green!']);
    expect(stack()).toEqual(['Home', 'Collection', 'Collections']);
  });

  test('does not show the error of an earlier save in the form of another list', async () => {
    await edit();
    write('Name', 'Tempeh for ever');
    server.beSlow(1000);
    server.refuse({ path: ranking._id, method: 'PUT', status: 500 });
    await press('Save', 100);
    act(() => NavigationService.push('EditCollection', { collectionID: listNamed('To try')._id }));
    await settle(4000);
    expect(shows(/There was a problem updating/)).toBe(false);
    expect(flashStore.get()?.message).toMatch(/There was a problem updating/);
  });

  test('closes all pages of a deleted list, and shows a message when deleting fails', async () => {
    const { _id } = ranking;
    const { stack } = await open('Collection', { collection: { _id } });
    await press('Edit');
    server.goOffline();
    await press('Delete list');
    act(() => shownDialogs.at(-1)!.press('Delete'));
    await settle(70_000);
    expect(flashStore.get()?.message).toBe('Your list could not be deleted. Please try again.');
    server.comeBack();
    await press('Delete list');
    act(() => shownDialogs.at(-1)!.press('Delete'));
    await settle();
    expect([server.world.collections.get(_id), stack()]).toEqual([undefined, ['Home', 'Collections']]);
  });
});

describe('lists while reads are behind', () => {
  const ranking = () => listNamed('Tempeh, ranked');
  const rows = () => screen.getAllByRole('checkbox').map(({ props }) => String(props.accessibilityLabel));
  const isSaved = (name: string) => selectIsSaved(store.getState(), 'dish', dishNamed(name)._id);
  const openAgain = async (name: keyof typeof screens, params: object) => {
    act(() => NavigationService.push(name, params as never));
    await settle();
  };
  beforeEach(() => server.beBehind(8000));

  test('a press on the message about a new list opens it with its first item, and it stays among the others', async () => {
    await open('AddToCollection', { type: 'dish', dish: dishNamed('Moon dumplings') });
    await press('Create new list');
    write('List name', 'Dumplings');
    await press('Create new list');
    act(() => flashStore.get()?.onPress());
    await settle();
    expect([shows('Dumplings'), shows(/^moon dumplings$/i), shows('Edit')]).toEqual([true, true, true]);

    await press('Edit');
    write('Description', 'All of them.');
    await press('Save');
    expect(listNamed('Dumplings')).toMatchObject({ description: 'All of them.', items: [{}] });
    expect([shows('Dumplings'), shows('Take Visitors Here'), isSaved('Moon dumplings')]).toEqual([true, true, true]);
    await settle(10_000);
    await press('Dumplings');
    expect([shows('All of them.'), shows(/^moon dumplings$/i)]).toEqual([true, true]);
  });

  test('new texts, a new order, a removal and the deletion of the list all stay', async () => {
    const { _id: collectionID } = ranking();
    await open('EditCollection', { collectionID });
    write('Name', 'Tempeh for ever');
    fireEvent.changeText(screen.getAllByLabelText(/^Add notes: /)[1]!, 'Green!');
    await press('Save');
    expect(shows('Tempeh For Ever')).toBe(true);

    await openAgain('ManageCollection', { collectionID });
    await press(/^Move up: Smoky/);
    await press('Save');
    fireEvent.press(screen.getByRole('checkbox', { name: 'Tempeh Rendang' }));
    await press('Remove');
    act(() => NavigationService.back());
    await openAgain('ManageCollection', { collectionID });
    expect(rows()).toEqual(['Green Nasi Lemak', 'Smoky Tempeh Strips', 'Classic Tempeh']);
    expect(isSaved('Tempeh rendang')).toBe(false);

    await openAgain('EditCollection', { collectionID });
    expect(screen.getByLabelText('Name').props.value).toBe('Tempeh for ever');
    expect(screen.getAllByLabelText(/^Add notes: /)[0]!.props.value).toBe('Green!');
    await press('Delete list');
    act(() => shownDialogs.at(-1)!.press('Delete'));
    await settle();
    await openAgain('Collections', { isViewer: true });
    expect([shows('Tempeh For Ever'), shows('Tempeh, Ranked'), isSaved('Green nasi lemak')]).toEqual([
      false,
      false,
      false,
    ]);
  });
});
