/*
 * Tests the store front and its editor as whole screens, over a home screen, against a simulated
 * server and a real Redux store. `begin` replaces the server and the store before each test, and
 * some tests call it again to log in as somebody else. `open` renders a screen, while `press` and
 * `settle` move the fake clock so that requests can finish. The tests then compare what is on the
 * screen, in the Redux state and in the data of the server.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { failures, refuseInTurn } from '@sandbox/refuseInTurn';
import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { NavigationService } from '@/navigation/NavigationService';
import { shownDialogs } from '@/platform/dialogs.web';
import { mediaActions } from '@/services/media/mediaDraft';
import { INCREMENT_RELOGIN_COUNT } from '@/state/app/actionTypes';
import type { ImageRecord } from '@/state/records/image';
import { makeStore } from '@/state/store';
import { RECEIVED_USER } from '@/state/users/actionTypes';

import { EditStoreForm } from './EditStoreForm';
import { StoreFront } from './StoreFront';
import { choosePhotos, STORE_PHOTOS } from './storePhotos';

// Time passes only when a test advances it, so delays of many seconds cost nothing and a test can
// act in the middle of a request.
jest.useFakeTimers();

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

const seller = 'zorvela-merch';

/**
 * Renews the shared `server` and `store`, so it has to run before `open`, which renders with the
 * current `store`. The list of dialogs belongs to another module and is emptied in place.
 */
function begin(username = seller) {
  server = startSandbox();
  store = makeStore();
  logIn(server, store, username);
  store.dispatch({ type: INCREMENT_RELOGIN_COUNT });
  shownDialogs.length = 0;
  return server;
}
beforeEach(() => void begin());
afterEach(() => NavigationService.setTopLevelNavigator(null));

/**
 * The async variant also lets promises run between timers, and `act` applies the state updates
 * that result.
 */
const settle = (milliseconds = 400) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

async function open(name: 'StoreFront' | 'EditStoreForm', params?: object) {
  const others = ['AddPhotos', 'CreateListingComingSoon', 'SalesPostFormModal'];
  const navigation = renderOverHome({ name, params, screens: { StoreFront, EditStoreForm }, others, store });
  await settle();
  return { where: () => navigation.getCurrentRoute()?.name };
}
/**
 * Uses a query that returns an empty list instead of throwing, so that tests can also assert that
 * a text is absent.
 */
const shows = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
/**
 * Of several buttons with this name, the last one in the tree is pressed. A short `wait` returns
 * while a slow request is still running.
 */
const press = async (name: string | RegExp, wait?: number) => {
  fireEvent.press(screen.getAllByRole('button', { name }).at(-1)!);
  await settle(wait);
};
const idOf = (username: string) => server.world.people.named(username)._id;

test('a link opens another member’s store with its name, story and photos, but no edit buttons', async () => {
  begin('robin');
  await open('StoreFront', { username: seller });
  expect(['The Zorvela corner', '@zorvela-merch', /offcuts/].map(shows)).toEqual([true, true, true]);
  expect(screen.queryByTestId('icon-pen')).toBeNull();
  expect(screen.queryByTestId('add-to-store-button')).toBeNull();
  expect(screen.getAllByLabelText('store-image-thumbnail')).toHaveLength(2);
  await press('See full story');
  expect(shows('Hide')).toBe(true);
});

test('a failure offers a retry, and an empty store invites its owner to create a listing', async () => {
  begin('robin');
  server.refuse({ path: 'reviews/query', status: 500 });
  const { where } = await open('StoreFront', { userId: idOf('robin') });
  await settle(30_000);
  // As long as the listings could not be read, the store must not be presented as empty.
  expect([shows('Start selling your sustainable items'), shows('Retry')]).toEqual([false, true]);
  server.comeBack();
  // Marks the viewer's listings as deleted on the server, so that the retry succeeds with an empty
  // store.
  for (const listing of server.world.reviews) if (listing.user === idOf('robin')) listing.status = 'deleted';
  await press('Retry');
  await press('Create my first listing');
  expect(where()).toBe('CreateListingComingSoon');
});

test('the button for a new listing appears only when it is known who may sell', async () => {
  // Replaces the store from `begin` by one that has not had the relogin action. The button must
  // stay hidden until that action is dispatched below.
  store = makeStore();
  logIn(server, store, seller);
  await open('StoreFront', { userId: idOf(seller) });
  expect(screen.queryByTestId('add-to-store-button')).toBeNull();
  act(() => void store.dispatch({ type: INCREMENT_RELOGIN_COUNT }));
  expect(screen.getByTestId('add-to-store-button')).toBeOnTheScreen();
});

test('an unknown name shows "No member found"', async () => {
  await open('StoreFront', { username: 'nobody-at-all' });
  expect(shows('No member found')).toBe(true);
});

describe('the store editor', () => {
  const edit = () => open('EditStoreForm', { userId: idOf(seller) });
  const write = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

  // Runs once for each kind of failure. `flow` has to pass whether the first save succeeds or
  // fails, so it goes through the error dialog only if the editor is still open.
  test.each(Object.keys(failures))('saves all changes within two tries when a request %s', async (how) => {
    const flow = async () => {
      const { where } = await edit();
      const photos = server.world.people.named(seller).store.images;
      write('Store name', 'Offcuts');
      write('Headline', '');
      await press('Done', 1000);
      if (where() !== 'Home') {
        expect(shows('There was a problem updating your store')).toBe(true);
        await press('OK');
        // Editing again must remove the error message, and the second save must still include the
        // name and headline typed before the first.
        write('Your sustainability and seller story', 'All of it again.');
        expect(shows('There was a problem updating your store')).toBe(false);
        await press('Done', 1000);
      }
      expect(where()).toBe('Home');
      expect(server.world.people.named(seller).store).toMatchObject({ name: 'Offcuts', headline: '', images: photos });
      expect(store.getState().users.all[idOf(seller)]?.store?.name).toBe('Offcuts');
      // `flow` can run repeatedly, and the next run must not find this screen.
      screen.unmount();
    };
    await refuseInTurn({ begin: () => begin(), flow, how: failures[how]!, path: '/v2/users/' });
  });

  test('restores changes that failed to save after it was left', async () => {
    const before = server.world.people.named(seller).store;
    await edit();
    write('Store name', 'Offcuts');
    // The answer takes a second, but `press` waits only 100 ms. The editor is therefore left
    // during the save, which fails afterwards, while nobody sees it.
    server.beSlow(1000);
    server.refuse({ path: '/v2/users/', status: 500, times: 1 });
    await press('Done', 100);
    await press('back', 2000);
    screen.unmount();
    server.comeBack();
    const { where } = await edit();
    await press('Done', 1000);
    expect(where()).toBe('Home');
    // Nothing is typed in the second editor, so the new name can only come from the failed save.
    // The other fields must be unchanged.
    expect(server.world.people.named(seller).store).toEqual({ ...before, name: 'Offcuts' });
  });

  test('leaves the draft of a listing as it is, and asks before discarding changes of the store', async () => {
    store.dispatch({ type: 'UPDATE_LISTING_FIELD', category: 'text', value: 'Half a listing' });
    const unchanged = await edit();
    // Without changes, going back must not ask. The second half of the test does the same with a
    // changed name and has to stay in the editor.
    await press('back');
    expect(unchanged.where()).toBe('Home');
    screen.unmount();

    const { where } = await edit();
    write('Store name', 'Offcuts');
    await press('back');
    expect([where(), shownDialogs.at(-1)?.title]).toEqual(['EditStoreForm', 'Changes will not be saved']);
    // The drafts of listings and store photos share their actions, so this also checks that the
    // store's photos did not end up in the listing.
    expect(store.getState().reviews.salesPost).toMatchObject({ text: 'Half a listing', images: [] });
  });

  test('merges photo changes from two phones, also after a failed save', async () => {
    const { pictures, people } = server.world;
    const shop = people.named(seller).store;
    const [first, second] = shop.images!;
    const [here, there] = [...pictures].filter(({ _id }) => _id !== first!._id && _id !== second!._id);
    await edit();
    // The shop has [first, second]. This choice removes `first` and adds `here`.
    act(() => void store.dispatch(choosePhotos([second!, here!])));
    server.beSlow(1000);
    server.refuse({ path: '/v2/users/', status: 500, times: 1 });
    await press('Done', 100);
    await press('back', 5000);
    screen.unmount();
    server.comeBack();
    // Meanwhile the other phone has added `there`. The merge must keep the removal of `first` and
    // both additions, which gives [second, here, there].
    shop.images = [first!, second!, there!];
    await edit();
    await press('Done', 1000);
    expect(people.named(seller).store.images).toEqual([second, here, there]);
  });

  test('keeps photos added one after the other while reads are behind, and changes from another phone', async () => {
    const { pictures, people } = server.world;
    const photos = () => people.named(seller).store.images ?? [];
    const [first, second] = photos();
    const [one, two, other] = [...pictures].filter(({ _id }) => _id !== first!._id && _id !== second!._id);
    // For three seconds, reads return older data. The second `add` must still build on the photo
    // that the first one saved.
    server.beBehind(3000);
    const add = async (picture: ImageRecord | undefined) => {
      await edit();
      const shown = store.getState().reviews.storePhotos.images ?? [];
      act(() => void store.dispatch(choosePhotos([...(shown as ImageRecord[]), picture!])));
      await press('Done', 1000);
      screen.unmount();
    };
    await add(one);
    await add(two);
    expect(photos()).toEqual([first, second, one, two]);
    await settle(3000);
    // Once reads have caught up, the other phone removes `first` and adds `other`. Adding `first`
    // again then puts it at the end, and the earlier saves must not undo the changes of the other
    // phone.
    people.named(seller).store.images = [second!, one!, two!, other!];
    await add(first);
    expect(photos()).toEqual([second, one, two, other, first]);
  });

  test('keeps the first photos of a new store while reads do not include the store yet', async () => {
    const { store: shop, ...user } = logIn(server, store, seller);
    // Takes the store out of the local record as well, so that neither Redux nor the refused reads
    // below know about it.
    store.dispatch({ type: RECEIVED_USER, data: user });
    server.refuse({ method: 'GET', path: '/users/minimal/', status: 200, body: user });
    const photos = shop!.images!.toReversed();
    for (const count of [1, 2]) {
      await edit();
      // The first round begins with no photos, the second with the one just saved, although reads
      // still answer without a store.
      expect(store.getState().reviews.storePhotos.images).toHaveLength(count - 1);
      act(() => void store.dispatch(choosePhotos(photos.slice(0, count))));
      await press('Done', 1000);
      screen.unmount();
    }
    expect(server.world.people.named(seller).store.images).toEqual(photos);
  });

  test('asks before leaving a photo that is still uploading, also after saving the rest', async () => {
    const { where } = await edit();
    // A photo with only a `tempID` and no upload result counts as pending.
    act(
      () => void store.dispatch(mediaActions(STORE_PHOTOS).chooseImages({ images: [{ tempID: 1, path: 'new.jpg' }] })),
    );
    // Leaving with "back" asks about the photo. "Done" saves the name, but must ask as well,
    // because the photo is not part of that save. Answering "No" keeps the editor open both times.
    for (const leave of ['back', 'Done']) {
      write('Store name', 'Offcuts');
      await press(leave, 1000);
      expect([where(), shownDialogs.length]).toEqual(['EditStoreForm', 1]);
      act(() => shownDialogs[0]!.press('No'));
    }
    expect(server.world.people.named(seller).store.name).toBe('Offcuts');
  });

  test('does not open for another member’s store', async () => {
    // The seller is logged in here, so this user id belongs to somebody else.
    await open('EditStoreForm', { userId: idOf('robin') });
    expect(shows('No member found')).toBe(true);
  });
});
