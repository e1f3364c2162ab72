/*
 * Runs the listing form with a real store against a simulated server, and checks both what the
 * seller sees and what the server ends up with. `begin` makes a new server and store before each
 * test, `open` mounts a screen, helpers such as `fill` and `press` act on it, and `settle` lets
 * the answers arrive. Opening the form again with the same store stands for leaving it and coming
 * back, and a new store stands for a restart of the app. The helpers share the variables `server`,
 * `store` and `navigation`, so they act on whatever was assigned last.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { reviewRecord } from '@sandbox/records/reviews';
import { failures, refuseInTurn } from '@sandbox/refuseInTurn';
import type { Sandbox } from '@sandbox/sandbox';
import type { Review } from '@sandbox/world/rows/posts';
import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';
import { uploadedPhotos } from '@test/uploadedPhotos';

import { flashStore, hideFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import { setAppState } from '@/platform/appState.web';
import { pressBack } from '@/platform/backButton.web';
import { shownDialogs } from '@/platform/dialogs.web';
import { writeFile } from '@/platform/files.web';
import { withoutNulls } from '@/platform/nulls';
import { openPage } from '@/platform/webBrowser.web';
import { resumePosts } from '@/services/post/offerUnsent';
import { unsent } from '@/services/post/unsent';
import { services } from '@/services/services';
import { hasChanges } from '@/state/reviews/salesPost';
import { batchSetStripeSellerId } from '@/state/stripe/stripeSlice';
import { batchSetIsOnboarded } from '@/state/stripeOnboarding/stripeOnboardingSlice';
import { makeStore } from '@/state/store';

import { SalesPostForm } from '../public/SalesPostForm';
import { EditStoreForm } from '../storeFront/EditStoreForm';

// Waits of eight seconds cost hardly any real time, but delayed answers arrive only when the clock
// is advanced, as `settle` does.
jest.useFakeTimers();

/**
 * Replaced by `begin`, and `store` also by tests that restart the app. Rows and members taken from
 * an earlier server are stale after that.
 */
let server: Sandbox;
let store: ReturnType<typeof makeStore>;
let navigation: ReturnType<typeof renderOverHome>;

/** Waits in steps, so that components can render one answer and send their next request. */
async function settle(milliseconds = 500) {
  // Each step has its own `act`, which renders what has arrived before time goes on. The default
  // makes ten steps; 120 would make three, and so wait 150.
  for (let passed = 0; passed < milliseconds; passed += 50) await act(() => jest.advanceTimersByTimeAsync(50));
}

/** Logs in, and sets in the store what the start of the app sets there. */
function enter(username = 'robin') {
  // The account data is put into the store here, at login. A test that changes the member's row
  // beforehand, for example by making robin a partner, calls `enter` again so that the store
  // learns of it.
  const { stripe = {} } = logIn(server, store, username);
  store.dispatch({ type: 'HANDLE_TOKEN', token: server.tokenOf(username) });
  store.dispatch({ type: 'UPDATE_CURRENCY', currencyCode: 'SGD' });
  store.dispatch(batchSetIsOnboarded(stripe));
  store.dispatch(batchSetStripeSellerId(stripe));
}

/**
 * Looked up at each call, because `begin` replaces the whole world of the server.
 */
const robin = () => server.world.people.named('robin');

/**
 * Runs before each test and once more in tests that need a seller without an account.
 * `refuseInTurn` gets it too, to start its flow afresh.
 */
function begin({ isOnboarded = true } = {}) {
  server = startSandbox();
  // Slow enough for a render between a press and its answer.
  server.beSlow(10);
  store = makeStore();
  // Messages, dialogs and the opened page live in modules, not in the store, so they would survive
  // into the next test.
  hideFlashMessage();
  shownDialogs.length = 0;
  openPage.url = null;
  // Must come before `enter`, which hands the account to the store.
  if (isOnboarded) robin().stripe.SG = { sellerId: 'acct_robin', isOnboarded: true };
  enter();
  return server;
}
// `void` drops the returned server, since Jest accepts only a promise or nothing from a hook.
beforeEach(() => void begin());

/**
 * Starts from whatever draft the current store holds, so `edit` has to come before it. For a
 * second form, unmount the first one beforehand.
 */
async function open(params: object = {}, name = 'SalesPostFormModal') {
  navigation = renderOverHome({
    name,
    params,
    screens: { SalesPostFormModal: SalesPostForm, CreatePost: SalesPostForm, EditStoreForm },
    others: ['AuthContainer', 'AddPhotos', 'WebViewContainer'],
    store,
  });
  await settle();
}
const where = () => navigation.getCurrentRoute()?.name;

/**
 * Deleted listings are left out, as the server keeps their rows.
 */
const listings = () =>
  server.world.reviews.filter(
    ({ user, type, status }) => user === robin()._id && type === 'sales' && status !== 'deleted',
  );
/**
 * Returns a list rather than one row, so that a listing that was created twice is noticed.
 */
const titled = (title: string) => listings().filter(({ sales }) => sales?.title === title);
/**
 * Loads the listing into the store's draft, as if its owner had chosen to edit it. The test keeps
 * the server's own `row` and can read from it later what was saved.
 */
const edit = (row: Review) =>
  act(() => store.dispatch({ type: 'EDIT_LISTING', review: reviewRecord(server.world, row) }));

const title = () => screen.getByLabelText('titleInput');
const type = (field: ReturnType<typeof title>, text: string) => act(async () => fireEvent.changeText(field, text));
/**
 * The event carries the cursor as well as the text. It stands at the end, as after typing, so that
 * a tag there counts as the word being typed.
 */
async function describeIt(text: string) {
  const target = { selectionStart: text.length, selectionEnd: text.length };
  await act(async () =>
    fireEvent(screen.getByTestId('description-input'), 'change', { nativeEvent: { text }, target }),
  );
}
/**
 * Half a second is enough for a quick answer, but not for a listing with all its requests, hence
 * the longer waits after `postButton`. Tests that act while a request is under way fire the press
 * themselves.
 */
async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
}
/**
 * Toggles: a second call with the same name removes the tick.
 */
async function tick(name: string) {
  fireEvent.press(screen.getByRole('checkbox', { name }));
  await settle(50);
}
const addPhotos = (...tempIDs: number[]) =>
  act(() => {
    // Photos reach the form through the draft in the store, not through a field. `uploadedPhotos`
    // yields several of the draft's entries, such as `images` and `uploadedImages`, and each is
    // stored under its own name.
    for (const [category, value] of Object.entries(uploadedPhotos(server, ...tempIDs))) {
      store.dispatch({ type: 'UPDATE_LISTING_FIELD', category, value });
    }
  });

/**
 * Fills in all that a listing needs to be accepted. The amount is typed as 12.50 and is later
 * expected as 12.5, the form in which prices are normalized.
 */
async function fill(name: string) {
  await type(title(), name);
  await tick('Food');
  await type(screen.getByLabelText('priceInput'), '12.50');
  addPhotos(7, 8);
}

/** One of robin's listings in the sandbox. Its price is 20. */
const shirt = () => titled('Linen shirt, barely danced in')[0]!;
const heading = (text: string) => screen.findByRole('header', { name: text });

describe.each(Object.entries(failures))('when a request %s', (_, how) => {
  test('a new listing is created once, with its photos, within two tries', async () => {
    const failed = await refuseInTurn({
      begin,
      how,
      async flow() {
        await open();
        await fill('Kimchi');
        await press('postButton');
        await settle(8000);
        // Some failures are overcome without the seller's help, and the form is closed by now.
        // After the others it must still hold the input and show an error, and one more press has
        // to be enough.
        if (where() === 'SalesPostFormModal') {
          expect(screen.getByText(/There was a problem/)).toBeOnTheScreen();
          expect(title()).toHaveDisplayValue('Kimchi');
          await press('postButton');
          await settle(8000);
        }
        expect(where()).toBe('Main');
        // An array pattern also fixes the length, so a second copy created by the repeated attempt
        // would fail here.
        expect(titled('Kimchi')).toMatchObject([
          {
            images: [expect.anything(), expect.anything()],
            sales: { price: { amount: '12.5', currency: 'SGD' }, status: 'on sale' },
          },
        ]);
        screen.unmount();
      },
    });
    // If hardly any request had been refused, the flow would have passed without proving much.
    expect(failed.length).toBeGreaterThan(3);
  }, 60_000);

  test('the changes of an edited listing, with a new photo in place of the old one, are saved within two tries', async () => {
    const failed = await refuseInTurn({
      begin,
      how,
      async flow() {
        // Taken inside the flow, because each `begin` makes a new server with new rows.
        const row = shirt();
        const old = row.images;
        edit(row);
        await open();
        // The prices of delivery options have the same label. The first field is the price of the
        // listing itself.
        await type(screen.getAllByLabelText('priceInput')[0]!, '15');
        addPhotos(7);
        await tick('#upcycled');
        await press('postButton');
        await settle(8000);
        if (where() === 'SalesPostFormModal') {
          expect(screen.getByText(/There was a problem/)).toBeOnTheScreen();
          await press('postButton');
          await settle(8000);
        }
        // Saving an edit goes back to the screen below the form, whereas a new listing ends on
        // `Main`.
        expect(where()).toBe('Home');
        expect(row).toMatchObject({
          sales: { price: { amount: '15' } },
          sustainabilityLabels: ['preloved', 'upcycled'],
        });
        expect(row.images).toHaveLength(1);
        // A count of one is not enough: the remaining photo must be the new one.
        expect(old).not.toContain(row.images[0]);
        screen.unmount();
      },
    });
    expect(failed.length).toBeGreaterThan(2);
  }, 60_000);
});

describe('an unfinished listing', () => {
  // The last step of the tests below: the input is back, and posting it yields one listing with
  // both photos, which shows that the photos were kept as well.
  const isBackAgain = async () => {
    await open();
    expect(title()).toHaveDisplayValue('Kimchi');
    expect(screen.getByRole('checkbox', { name: 'Food' })).toBeChecked();
    expect(screen.getByLabelText('priceInput')).toHaveDisplayValue('12.5');
    await press('postButton');
    await settle(8000);
    expect(titled('Kimchi')).toMatchObject([{ images: [expect.anything(), expect.anything()] }]);
  };

  test('is kept after the phone’s back button, while another listing or the store is edited', async () => {
    await open();
    await fill('Kimchi');
    // The phone's button leaves without a question and without a message, because nothing is lost.
    // The arrow in the header, in contrast, asks and discards.
    await act(async () => pressBack());
    expect(where()).toBe('Home');
    expect(shownDialogs).toEqual([]);
    expect(flashStore.get()).toBeNull();
    screen.unmount();

    const row = shirt();
    edit(row);
    await open();
    expect(title()).toHaveDisplayValue('Linen shirt, barely danced in');
    await type(title(), 'Linen shirt');
    await act(async () => pressBack());
    screen.unmount();

    await open({}, 'EditStoreForm');
    await heading('Edit Store');
    screen.unmount();

    await isBackAgain();
    // Leaving the edit with the back button has sent nothing to the server.
    expect(row.sales?.title).toBe('Linen shirt, barely danced in');
  });

  test('is restored after the app was ended, but not for another member', async () => {
    await open();
    await fill('Kimchi');
    // The app is sent to the background before it is ended. By then the draft has to be among the
    // unsent listings, as a new store knows nothing of it.
    act(() => setAppState('background'));
    // Plays a restart: a new store, a login and the offer of unsent listings. The old message is
    // removed first, so that a message afterwards can only come from this offer.
    const isOffered = (username: string) => {
      hideFlashMessage();
      store = makeStore();
      enter(username);
      store.dispatch(services.post.offerUnsent());
      return flashStore.get() !== null;
    };
    expect(unsent.all(server.world.people.named('robin')._id)).toHaveLength(1);
    screen.unmount();
    expect(isOffered('robin')).toBe(true);
    screen.unmount();
    // No reminder while a form with the listing is open.
    await open({}, 'CreatePost');
    hideFlashMessage();
    store.dispatch(services.post.offerUnsent());
    expect(flashStore.get()).toBeNull();
    screen.unmount();
    await isBackAgain();
    screen.unmount();

    // The first listing has been posted, so robin leaves a second one unfinished before another
    // member logs in on the same phone.
    await open();
    await fill('Tempeh');
    screen.unmount();
    expect(isOffered('mayalim')).toBe(false);
    await open();
    expect(title()).toHaveDisplayValue('');
  });

  test.each([
    ['new', 'Discard your post?'],
    ['edited', 'Discard your changes?'],
  ])('is discarded by the back arrow after a question (%s)', async (kind, question) => {
    const row = shirt();
    if (kind === 'edited') edit(row);
    await open();
    await type(title(), 'Kimchi');
    await press('back');
    expect(shownDialogs).toMatchObject([{ title: question }]);
    // Cancel has to leave the form open with its input, so the same arrow can ask again.
    act(() => shownDialogs[0]!.press('Cancel'));
    expect(title()).toHaveDisplayValue('Kimchi');
    await press('back');
    // The dialog answered before is still in the list, so the latest one is taken from the end.
    act(() => shownDialogs.at(-1)!.press('Discard'));
    await settle();
    expect(where()).toBe('Home');
    screen.unmount();
    await open();
    expect(title()).toHaveDisplayValue('');
    expect(flashStore.get()).toBeNull();
  });
});

test('a covered form keeps its unfinished listing while another listing is edited above it', async () => {
  // Except for partners, `CreatePost` shows the listing form itself.
  await open({}, 'CreatePost');
  await fill('Kimchi');
  const row = shirt();
  edit(row);
  // Two forms are mounted on one store from here on. Saving the upper one must neither empty the
  // lower one nor put the shirt's values into it.
  act(() => navigation.navigate('SalesPostFormModal'));
  await settle();
  await type(title(), 'Linen shirt');
  await press('postButton');
  await settle(8000);
  expect(row.sales?.title).toBe('Linen shirt');
  expect(where()).toBe('CreatePost');
  expect(title()).toHaveDisplayValue('Kimchi');
  await press('postButton');
  await settle(8000);
  expect(titled('Kimchi')).toMatchObject([{ images: [expect.anything(), expect.anything()] }]);
});

test('the listing form can be left while its listing is being sent, and the next form is empty', async () => {
  const sendAndLeave = async (name: string) => {
    await open();
    await fill(name);
    // The answers now take a second. The waits of 100 here and 500 in `press` end earlier, so the
    // form is left while the listing is still on its way.
    server.beSlow(1000);
    fireEvent.press(screen.getByRole('button', { name: 'postButton' }));
    await settle(100);
    await press('back');
    expect(where()).toBe('Home');
    // No question, since the listing has already been handed over for sending.
    expect(shownDialogs).toEqual([]);
    screen.unmount();
    await open();
    expect(title()).toHaveDisplayValue('');
  };
  await sendAndLeave('Kimchi');
  await settle(8000);
  expect(titled('Kimchi')).toHaveLength(1);
  screen.unmount();

  // This time the listing is refused after the form was left. The message that appears must lead
  // back to it, although the form on the screen is a new, empty one.
  server.refuse({ method: 'POST', path: 'v1/reviews', status: 400 });
  await sendAndLeave('Tempeh');
  await settle(1000);
  server.comeBack();
  act(() => flashStore.get()?.onPress());
  await settle();
  expect(title()).toHaveDisplayValue('Tempeh');
  await press('postButton');
  await settle(8000);
  expect(titled('Tempeh')).toMatchObject([{ images: [expect.anything(), expect.anything()] }]);
});

test('photos that are still uploading when the form is left are posted with the listing', async () => {
  await open();
  await fill('Kimchi');
  // Photo 9 has a file but no entry in `uploadedImages`, so its upload is still to be done when
  // the form is left.
  writeFile('file:///9', new Blob(['photo']));
  const images = [{ tempID: 9, path: 'file:///9', type: 'image/jpeg' }];
  // The action replaces the whole field, so the two photos that are already there are passed
  // along. That makes the three expected at the end.
  act(() =>
    store.dispatch({
      type: 'UPDATE_LISTING_FIELD',
      category: 'images',
      value: [...store.getState().reviews.salesPost.images, ...images],
    }),
  );
  await act(async () => pressBack());
  screen.unmount();
  await open();
  await settle(3000);
  await press('postButton');
  await settle(8000);
  expect(titled('Kimchi')[0]?.images).toHaveLength(3);
});

test('a listing that could not be sent is restored in the next form', async () => {
  await open();
  await fill('Kimchi');
  // With no connection the sending fails while the form is open. Leaving it then must not drop the
  // listing.
  server.goOffline();
  await press('postButton');
  await settle(8000);
  await act(async () => pressBack());
  screen.unmount();
  server.comeBack();
  await open();
  expect(title()).toHaveDisplayValue('Kimchi');
  await press('postButton');
  await settle(8000);
  expect(titled('Kimchi')).toMatchObject([{ images: [expect.anything(), expect.anything()] }]);
});

test('a listing whose response was lost gets its photos at the next start, and the next form is empty', async () => {
  await open();
  await fill('Kimchi');
  // With `isDone` the server creates the listing, but the app gets no answer. The query is refused
  // as well, so the app cannot find out at once that the listing exists.
  server.refuse({ method: 'POST', path: 'v1/reviews', status: 0, isDone: true });
  server.refuse({ method: 'GET', path: 'v1/reviews/query', status: 0 });
  await press('postButton');
  await settle(8000);
  expect(screen.getByText(/There was a problem/)).toBeOnTheScreen();
  screen.unmount();
  server.comeBack();
  // After the restart `resumePosts` has to find the listing and add the photos. Creating it again
  // would give two rows and fail the last check.
  store = makeStore();
  enter();
  void store.dispatch(resumePosts());
  await open();
  expect(title()).toHaveDisplayValue('');
  await settle(8000);
  expect(titled('Kimchi')).toMatchObject([{ images: [expect.anything(), expect.anything()] }]);
});

describe('editing a listing that another phone changes and sells', () => {
  // Changes the server's row directly, as another phone would: the text, the status, and the
  // prices of the listing and of its second delivery option.
  const changeElsewhere = (row: Review) => {
    row.text = 'From another phone';
    const price = { amount: '25', currency: 'SGD' };
    Object.assign(row.sales!, { status: 'sold', price });
    Object.assign(row.sales!.delivery![1]!, { price });
  };
  // Compares the store with the server's row. The nulls are taken out for the comparison, and from
  // a clone, so that the row itself stays as it is.
  const expectShown = ({ _id, text, sales }: Review) =>
    expect(store.getState().reviews.all[_id]).toMatchObject({ text, sales: withoutNulls(structuredClone(sales)) });
  // The copy is made before the row changes. Without `isKnown` the store therefore begins with an
  // outdated listing, and learns of the other phone's changes only from the server.
  const openEdit = async (row: Review, isKnown = true) => {
    const review = structuredClone(reviewRecord(server.world, row));
    if (!isKnown) changeElsewhere(row);
    store.dispatch({ type: 'RECEIVED_REVIEW', _id: row._id, data: review });
    store.dispatch({ type: 'EDIT_LISTING', review });
    store.dispatch(services.post.resumeEdit('sales'));
    await open();
  };

  // The last column is the price shown after opening. A quick answer arrives within the half
  // second that `open` waits, and the form shows 25. With a delay of 2000 the old 20 is still
  // there.
  test.each([
    ['before it is edited', 10, '25'],
    ['before it is edited, with a slow connection', 2000, '20'],
    ['while it is edited', 10, '20'],
  ])('sends only its own changes (%s)', async (when, delay, shown) => {
    const row = shirt();
    server.beSlow(delay);
    await openEdit(row, when === 'while it is edited');
    expect(screen.getAllByLabelText('priceInput')[0]).toHaveDisplayValue(shown);
    await type(title(), 'Linen shirt');
    await tick('Pickup');
    // Long enough for the slow answer to arrive in a form that already has changes of its own.
    await settle(3000);
    if (when === 'while it is edited') changeElsewhere(row);
    server.beSlow(10);
    await press('postButton');
    await settle(8000);
    // Title and pickup come from this form, all else from the other phone. The price must be 25
    // even where the form showed 20, because nobody edited it here.
    expect(row.text).toBe('From another phone');
    expect(row.sales).toMatchObject({ title: 'Linen shirt', status: 'sold', price: { amount: '25' } });
    expect(row.sales?.delivery).toMatchObject([{ checked: true }, { checked: true, price: { amount: '25' } }, {}, {}]);
    expectShown(row);
  });

  test('keeps changes that were read before its own late response', async () => {
    const row = shirt();
    await openEdit(row);
    await type(title(), 'Linen shirt');
    // The server saves at once but answers a second late. Meanwhile the other phone's changes are
    // made and fetched, so the late answer is older than what the store holds and must not
    // overwrite it.
    server.refuse({ method: 'PUT', path: row._id, late: 1000, times: 1 });
    await press('postButton');
    expect(row.sales?.title).toBe('Linen shirt');
    changeElsewhere(row);
    void store.dispatch(services.reviews.fetchOne(row._id));
    await settle(2000);
    expect(where()).toBe('Home');
    expect(row.sales).toMatchObject({ title: 'Linen shirt', status: 'sold', price: { amount: '25' } });
    expectShown(row);
  });
});

test('an older listing keeps its mentions until its text is changed', async () => {
  const row = shirt();
  const { _id: id, username: name } = server.world.people.named('priya');
  // The annotated text and the entities belong to one exact text. A new title leaves them alone,
  // but a new text makes them wrong, and they are derived afresh.
  const mentions = { annotatedText: `Ask @[${name}](user-${id})`, taggedEntities: [{ type: 'user', id, name }] };
  Object.assign(row, { text: `Ask @${name}`, ...mentions });
  const save = async () => {
    await press('postButton');
    await settle(8000);
    screen.unmount();
  };
  edit(row);
  await open();
  await type(title(), 'Linen shirt');
  await save();
  expect(row).toMatchObject({ ...mentions, sales: { title: 'Linen shirt' } });
  edit(row);
  await open();
  await describeIt('Ask me');
  await save();
  expect(row).toMatchObject({ text: 'Ask me', annotatedText: 'Ask me', taggedEntities: [] });
});

test('changes are saved only after all photos have been uploaded', async () => {
  const row = shirt();
  edit(row);
  await open();
  await type(title(), 'Linen shirt');
  await describeIt('See https://green-pantry.example.com/soup');
  await settle(1000);
  const { images, uploadedImages } = uploadedPhotos(server, 7);
  const set = (category: string, value: unknown) =>
    act(() => store.dispatch({ type: 'UPDATE_LISTING_FIELD', category, value }));
  // Only `images` is set at first, which is the state of a photo that is still uploading. The
  // press that follows must save nothing yet.
  set('images', images);
  await press('postButton');
  await settle(3000);
  expect(row.sales?.title).toBe('Linen shirt, barely danced in');
  set('uploadedImages', uploadedImages);
  // Two presses with no wait between them may cause only one request, as the count at the end
  // shows.
  fireEvent.press(screen.getByRole('button', { name: 'postButton' }));
  fireEvent.press(screen.getByRole('button', { name: 'postButton' }));
  await settle(8000);
  expect(row.sales?.title).toBe('Linen shirt');
  expect(row.images).toEqual([uploadedImages[7]?._id]);
  expect(row.linkPreview?.url).toBe('https://green-pantry.example.com/soup');
  expect(server.requests.filter(({ method, path }) => method === 'PUT' && path.endsWith(row._id))).toHaveLength(1);
});

// The columns are the viewer's currency, the known rates from SGD, and the amount and currency
// then shown. 20 × 0.5 is 10, and 20 × 11777.778 is 235555.56. With no rate the price stays in
// SGD.
test.each([
  ['USD', { USD: 0.5 }, '10', 'USD'],
  ['USD', {}, '20', 'SGD'],
  // Higher than the form allows for a new price.
  ['IDR', { IDR: 11777.778 }, '235555.56', 'IDR'],
])(
  'with the currency %s and the rates %j, a price of 20 SGD is shown as %s %s and changes only when edited',
  async (currencyCode, rates, amount, currency) => {
    const row = shirt();
    store.dispatch({ type: 'UPDATE_CURRENCY', currencyCode });
    for (const [to, val] of Object.entries(rates))
      store.dispatch(services.exchangeRate.updateExchangeRate({ from: 'SGD', to, val }));
    edit(row);
    await open();
    const price = () => screen.getAllByLabelText('priceInput')[0]!;
    expect(price()).toHaveDisplayValue(amount);
    await press('postButton');
    await settle(8000);
    // Makes sure that something was sent at all. Otherwise the unchanged price below would prove
    // nothing.
    expect(server.requests.some(({ method, path }) => method === 'PUT' && path.endsWith(row._id))).toBe(true);
    // The conversion is only for display. Saving without touching the price must not store the
    // converted amount.
    expect(row.sales?.price).toEqual({ amount: '20', currency: 'SGD' });

    screen.unmount();
    edit(row);
    await open();
    await type(price(), '12');
    await press('postButton');
    await settle(8000);
    expect(row.sales?.price).toEqual({ amount: '12', currency });
  },
);

test('an unfinished listing keeps its price when the viewer’s currency changes', async () => {
  await open();
  await fill('Kimchi');
  screen.unmount();
  store.dispatch({ type: 'UPDATE_CURRENCY', currencyCode: 'USD' });
  // The rate is known, so only the seller's own changes to the draft keep `formValuesOf` from
  // converting the price.
  store.dispatch(services.exchangeRate.updateExchangeRate({ from: 'SGD', to: 'USD', val: 0.7449 }));
  await open();
  await press('postButton');
  await settle(8000);
  expect(titled('Kimchi')[0]?.sales?.price).toEqual({ amount: '12.5', currency: 'SGD' });
});

/**
 * Undefined until the server has created an account for robin in Singapore.
 */
const seller = () => robin().stripe.SG;

describe('the seller’s payment account', () => {
  // The seller leaves for the payment service's page and returns. The return is what makes the app
  // ask for the state of the account again.
  const comeBack = async () => {
    act(() => setAppState('background'));
    act(() => setAppState('active'));
    await settle();
  };

  test('can be set up in several steps without losing the listing', async () => {
    // Replaces the server of `beforeEach`, where robin already has an account.
    begin({ isOnboarded: false });
    await open();
    await fill('Kimchi');
    await press('postButton');
    // The form is complete, but without an account nothing may be posted.
    expect(titled('Kimchi')).toEqual([]);

    await press('Create new Stripe account');
    expect(openPage.url).toContain(`/payments/onboarding/${seller()?.sellerId}`);
    await comeBack();
    expect(screen.getByText('Stripe account is pending')).toBeOnTheScreen();
    await press('Go to Stripe Dashboard');
    // Stands for the seller finishing the set-up on the payment service's page.
    Object.assign(seller()!, { isOnboarded: true });
    await comeBack();
    expect(screen.getByText('Stripe account is successfully set up')).toBeOnTheScreen();
    const asked = server.requests.filter(({ path }) => path.endsWith('/accounts/onboarding')).map(({ query }) => query);
    // The first request asks for a new account. The second goes on with the same one and leaves
    // the parameter out.
    expect(asked).toEqual([{ countryCode: 'SG', hasExistingAccount: 'false' }, { countryCode: 'SG' }]);

    await press('postButton');
    await settle(8000);
    expect(titled('Kimchi')).toHaveLength(1);
  });

  test.each<[string, () => void, RegExp]>([
    [
      'the payment service refuses',
      () => Object.assign(robin(), { isRefusedAsSeller: true }),
      /cannot open an account for you/,
    ],
    ['the phone is offline', () => server.goOffline(), /Check your internet connection/],
  ])('says why it cannot be created when %s', async (_, spoil, message) => {
    begin({ isOnboarded: false });
    await open();
    await type(title(), 'Kimchi');
    // A function, because the server it spoils is the one that `begin` has just made. Both causes
    // are undone below, whichever of them applied.
    spoil();
    await press('Create new Stripe account');
    expect(screen.getByText(message)).toBeOnTheScreen();
    expect(title()).toHaveDisplayValue('Kimchi');
    fireEvent.press(screen.getByRole('button', { name: 'OK' }));
    server.comeBack();
    Object.assign(robin(), { isRefusedAsSeller: false });
    await press('Tap here to link');
    expect(openPage.url).not.toBeNull();
  });
});

test('the payment service’s page does not open after the form was left', async () => {
  begin({ isOnboarded: false });
  await open();
  server.beSlow(1000);
  fireEvent.press(screen.getByRole('button', { name: 'Create new Stripe account' }));
  await settle(100);
  await act(async () => pressBack());
  await settle(3000);
  // The account was created, so the request did get through. The page stayed closed because the
  // form was gone, not because the answer was missing.
  expect(seller()?.sellerId).toBeDefined();
  expect(openPage.url).toBeNull();
});

test('the listing form says what is missing', async () => {
  await open();
  await press('postButton');
  expect(screen.getByText('Title is required')).toBeOnTheScreen();
  expect(screen.getByText('At least one category is required')).toBeOnTheScreen();
  expect(screen.getByText('Price has to be at least 1 SGD')).toBeOnTheScreen();
  expect(screen.getByText('At least 1 photo required')).toBeOnTheScreen();
  // All errors appear after one press, and nothing reaches the server.
  expect(server.requests.filter(({ method }) => method === 'POST')).toEqual([]);
});

test('a delivery option that was unticked again is sent with its defaults', async () => {
  await open();
  await fill('Kimchi');
  await tick('Pickup');
  await type(screen.getByLabelText('Location'), 'The market');
  await tick('Custom delivery');
  await type(screen.getByLabelText('Add delivery title'), 'By boat');
  await tick('Selling more than one');
  await tick('Domestic delivery');
  // Pickup has no price field, so the second one on the screen is that of domestic delivery.
  await type(screen.getAllByLabelText('priceInput')[1]!, '3');
  fireEvent.press(screen.getByRole('button', { name: /^Offer free delivery/ }));
  fireEvent.press(screen.getByRole('radio', { name: 'Free for orders of 10' }));
  // The checkbox is now named after the typed title, and this press unticks it. The title must
  // then go back to "Custom delivery".
  await tick('By boat');
  await press('postButton');
  await settle(8000);
  // Free delivery is derived: 10 is more than 1, so it holds for domestic delivery. Pickup costs
  // nothing either, but does not count because its price cannot be edited.
  expect(titled('Kimchi')[0]?.sales).toMatchObject({
    hasMultipleQuantity: true,
    delivery: [
      { order: 0, checked: true, location: 'The market', hasFreeDelivery: false },
      {
        order: 1,
        checked: true,
        price: { amount: '3', currency: 'SGD' },
        freeDeliveryQuantity: 10,
        hasFreeDelivery: true,
      },
      { order: 2, checked: false },
      { order: 3, checked: false, title: 'Custom delivery' },
    ],
  });
});

test('delivery options are renamed in another language, which does not count as a change', async () => {
  await open();
  await tick('Custom delivery');
  await type(screen.getByLabelText('Add delivery title'), 'By boat');
  await act(() => i18n.changeLanguage('fr'));
  expect(screen.getByRole('checkbox', { name: 'Retrait' })).toBeOnTheScreen();
  expect(screen.getByDisplayValue('By boat')).toBeOnTheScreen();

  // Unticking drops the seller's own title, so the option follows the language again and the draft
  // counts as unchanged.
  await tick('By boat');
  await act(() => i18n.changeLanguage('en'));
  expect(screen.getByRole('checkbox', { name: 'Custom delivery' })).toBeOnTheScreen();
  expect(hasChanges(store.getState().reviews.salesPost)).toBe(false);
});

test('an old listing without some delivery options gets the missing ones', async () => {
  const row = shirt();
  // Leaves only the option with order 1. The others have to be filled in by their order, not by
  // their place in the list.
  row.sales!.delivery = row.sales!.delivery!.slice(1, 2);
  edit(row);
  await open();
  await type(screen.getAllByLabelText('priceInput')[1]!, '4');
  await press('postButton');
  await settle(8000);
  expect(row.sales?.delivery?.map(({ order, checked }) => [order, checked])).toEqual([
    [0, false],
    [1, true],
    [2, false],
    [3, false],
  ]);
});

describe('the impact share', () => {
  // On the web the slider is an `input` element, which React Native's types do not know, hence the
  // cast.
  const slider = () =>
    screen.getByTestId('impact-slider').findByType('input' as never).props as {
      disabled: boolean;
      onChange: (event: object) => void;
    };
  const slide = (value: string) => act(async () => slider().onChange({ target: { value } }));
  const price = (amount: string) => type(screen.getByLabelText('priceInput'), amount);

  test('can be chosen once there is a price, and leaves room for the fees', async () => {
    await open();
    await fill('Kimchi');
    await price('0');
    expect(slider().disabled).toBe(true);
    await price('20');
    await settle();
    // The fee is 1.68 for a price of 20. With the default share of 10%, which is 2, the seller
    // keeps 20 − 1.68 − 2 = 16.32.
    expect(screen.getByText('1.68')).toBeOnTheScreen();
    expect(screen.getByText('16.32')).toBeOnTheScreen();
    await slide('0.07');
    expect(screen.getByText('Impact: 7%')).toBeOnTheScreen();
    // More than the fee leaves, so the form lowers it to 18.32 / 20 = 0.916.
    await slide('0.95');
    expect(screen.getByText('Impact: 91.6%')).toBeOnTheScreen();
    await press('postButton');
    await settle(8000);
    expect(titled('Kimchi')[0]?.sales?.impact).toEqual({ percentage: 0.916 });
  });

  test('cannot be chosen before the fees are known', async () => {
    server.refuse({ path: 'marketplace/config', status: 500 });
    await open();
    await fill('Kimchi');
    expect(screen.getAllByText('Oh no, there was an error.')).toHaveLength(1);
    expect(slider().disabled).toBe(true);
    // The server still refuses, so the slider has to stay disabled after a retry that fails.
    await press('Retry');
    expect(slider().disabled).toBe(true);
    server.comeBack();
    await press('Retry');
    expect(slider().disabled).toBe(false);
    expect(screen.queryByText('Oh no, there was an error.')).toBeNull();
    await press('postButton');
    await settle(8000);
    expect(titled('Kimchi')[0]?.sales?.impact).toEqual({ percentage: 0.1 });
  });

  test('starts at 0% for partners', async () => {
    robin().partner = [...server.world.partners][0]!._id;
    enter();
    await open();
    await fill('Kimchi');
    expect(screen.getByText('Impact: 0%')).toBeOnTheScreen();
    await press('postButton');
    await settle(8000);
    // The charity category was never ticked. It is added to what a partner chose.
    expect(titled('Kimchi')[0]?.sales).toMatchObject({ impact: { percentage: 0 }, categories: ['food', 'npo'] });
  });
});

test('a fundraiser needs no price, and its draft opens only in the form for fundraisers', async () => {
  robin().partner = [...server.world.partners][0]!._id;
  enter();
  await open({ isDonation: true });
  await heading('Create fundraiser');
  await type(title(), 'Save the reef');
  await act(async () => pressBack());
  screen.unmount();
  // The form of a normal listing does not take up the draft of a fundraiser.
  await open();
  expect(title()).toHaveDisplayValue('');
  screen.unmount();
  await open({ isDonation: true });
  expect(title()).toHaveDisplayValue('Save the reef');
  addPhotos(7);
  await press('postButton');
  await settle(8000);
  const [fundraiser] = titled('Save the reef');
  // The form asked for neither price nor category, so these values are set without the seller.
  expect(fundraiser?.sales).toMatchObject({ price: { amount: '0' }, impact: { percentage: 0 }, categories: ['npo'] });

  screen.unmount();
  edit(fundraiser!);
  // Opened without `isDonation`: when editing, the listing itself tells that it is a fundraiser.
  await open();
  await heading('Edit fundraiser');
});

test('hashtag suggestions replace the header until a hashtag is chosen, the search fails or the field is left', async () => {
  await open();
  await fill('Kimchi');
  const header = () => screen.queryByText('Create marketplace listing');
  // The line break tests how the tag's place is found. The one word before the tag has six
  // characters, plus one for the break, so the tag starts at 7 and the break itself is kept.
  await describeIt('Fresh,\n#prelo');
  expect(header()).toBeNull();
  await settle(1000);
  expect(screen.getByText('Add a hashtag')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('preloved'));
  await settle();
  const text = 'Fresh,\n#preloved ';
  expect(screen.getByTestId('description-input')).toHaveDisplayValue(text);
  expect(header()).toBeOnTheScreen();

  // Only one search fails. The suggestions then close instead of showing an empty result, and the
  // next text starts a new search.
  server.refuse({ path: 'v1/hashtags', status: 500, times: 1 });
  await describeIt(`${text}#p`);
  await settle(1000);
  expect([header(), screen.queryByText(/^Searching|^No results/)]).toEqual([expect.anything(), null]);
  await describeIt(`${text}#pre`);
  await settle(1000);
  expect(screen.getByText('preloved')).toBeOnTheScreen();
  // The focus does not move to the suggestions, so they close. The unfinished tag stays in the
  // text and is posted as typed.
  await act(async () => fireEvent(screen.getByTestId('description-input'), 'blur', { nativeEvent: {} }));
  expect([header(), screen.queryByText('preloved')]).toEqual([expect.anything(), null]);

  await press('postButton');
  await settle(8000);
  expect(titled('Kimchi')).toMatchObject([{ text: `${text}#pre` }]);
  // The pattern ends after `reviews`, with or without a slash, so it finds the request that
  // creates the listing and none to a longer path.
  const { body } = server.requests.find(({ method, path }) => method === 'POST' && /v1\/reviews\/?$/.test(path))!;
  expect(Object.keys(body as object)).not.toContain('annotatedText');
});
