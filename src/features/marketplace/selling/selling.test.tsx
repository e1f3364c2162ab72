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
import { setAppState } from '@/platform/appState.web';
import { pressBack } from '@/platform/backButton.web';
import { shownDialogs } from '@/platform/dialogs.web';
import { openPage } from '@/platform/webBrowser.web';
import { services } from '@/services/services';
import { batchSetStripeSellerId } from '@/state/stripe/stripeSlice';
import { batchSetIsOnboarded } from '@/state/stripeOnboarding/stripeOnboardingSlice';
import { makeStore } from '@/state/store';

import { SalesPostForm } from '../public/SalesPostForm';

jest.useFakeTimers();

let server: Sandbox;
let store: ReturnType<typeof makeStore>;
let navigation: ReturnType<typeof renderOverHome>;

/** In steps, so that what one answer brings onto the screen can ask for the next. */
async function settle(milliseconds = 500) {
  for (let passed = 0; passed < milliseconds; passed += 50) await act(() => jest.advanceTimersByTimeAsync(50));
}

/** As after a start of the app. */
function enter(username = 'robin') {
  const { stripe = {} } = logIn(server, store, username);
  store.dispatch({ type: 'HANDLE_TOKEN', token: server.tokenOf(username) });
  store.dispatch({ type: 'UPDATE_CURRENCY', currencyCode: 'SGD' });
  store.dispatch(batchSetIsOnboarded(stripe));
  store.dispatch(batchSetStripeSellerId(stripe));
}

const robin = () => server.world.people.named('robin');

function begin({ isOnboarded = true } = {}) {
  server = startSandbox();
  store = makeStore();
  hideFlashMessage();
  shownDialogs.length = 0;
  openPage.url = null;
  if (isOnboarded) robin().stripe.SG = { sellerId: 'acct_robin', isOnboarded: true };
  enter();
  return server;
}
beforeEach(() => void begin());

async function open(params: object = {}) {
  navigation = renderOverHome({
    name: 'SalesPostFormModal',
    params,
    screens: { SalesPostFormModal: SalesPostForm },
    others: ['Main', 'AuthContainer', 'AddPhotos', 'WebViewContainer'],
    store,
  });
  await settle();
}
const where = () => navigation.getCurrentRoute()?.name;

const listings = () =>
  server.world.reviews.filter(({ user, type, status }) => user === robin()._id && type === 'sales' && status !== 'deleted');
const titled = (title: string) => listings().filter(({ sales }) => sales?.title === title);
const edit = (row: Review) => act(() => store.dispatch({ type: 'EDIT_LISTING', review: reviewRecord(server.world, row) }));

const title = () => screen.getByLabelText('titleInput');
const type = (field: ReturnType<typeof title>, text: string) => act(async () => fireEvent.changeText(field, text));
const describe_ = (text: string) =>
  act(async () => fireEvent(screen.getByTestId('description-input'), 'change', { nativeEvent: { text } }));
async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
}
async function tick(name: string) {
  fireEvent.press(screen.getByRole('checkbox', { name }));
  await settle(50);
}
const addPhotos = (...tempIDs: number[]) =>
  act(() => {
    for (const [category, value] of Object.entries(uploadedPhotos(server, ...tempIDs))) {
      store.dispatch({ type: 'UPDATE_LISTING_FIELD', category, value });
    }
  });

async function fill(name: string) {
  await type(title(), name);
  await tick('Food');
  await type(screen.getByLabelText('priceInput'), '12.50');
  addPhotos(7, 8);
}

test('a listing is written and sent', async () => {
  await open();
  await fill('Kimchi');
  await press('postButton');
  await settle(8000);
  expect(where()).toBe('Main');
  expect(titled('Kimchi')).toMatchObject([{ images: [{}, {}] }]);
});
