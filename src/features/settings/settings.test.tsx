/*
 * Tests the settings screens through what a user sees and presses, with a store and a sandbox
 * server made anew for each test. The usual path is to prepare people or flags on the server, log
 * in if the test needs a member, open a screen over Home, and press things by role and name.
 * Results are then read from the current route, the store, the storage, the analytics history, or
 * the recorders that stand in for dialogs, links, marketing, restarts and sharing. Those recorders
 * live in modules and outlast a test, so tests empty them, compare with an earlier count, or look
 * at the last entry.
 */
import { act, screen, userEvent, waitFor, within } from '@testing-library/react-native';
import dayjs from 'dayjs';

import { getItem, setItem } from '@/app/storage';
import { i18n } from '@/i18n/i18n';
import { pressBack } from '@/platform/backButton.web';
import { shownDialogs } from '@/platform/dialogs.web';
import { openedLinks } from '@/platform/links.web';
import { marketingRecorder } from '@/platform/marketing.web';
import { restarts } from '@/platform/restart.web';
import { sharedContents } from '@/platform/share.web';
import { UPDATE_CURRENCY } from '@/state/app/actionTypes';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { selectCurrency } from '@/state/exchangeRate/selectors';
import { makeStore } from '@/state/store';
import { selectViewer, selectViewerId } from '@/state/users/selectors';
import { getLatestHistory } from '@/tracking/analytics';
import { closeLaunchDarkly, initializeLaunchDarkly } from '@/tracking/featureFlags';
import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { AboutUs } from './AboutUs';
import { ChangeCurrency } from './ChangeCurrency';
import { ChangeLanguage } from './ChangeLanguage';
import { pokedIds } from '../profile/public/pokedIds';
import { Settings } from './Settings';

// So that animations run inside `act`.
jest.useFakeTimers();

/**
 * Names of routes that the settings lead to, handed over without a component from this folder.
 */
const others = ['BlockedMembers', 'LikedItemsGrid', 'Poked', 'WebViewContainer'];
const screens = { AboutUs, ChangeCurrency, ChangeLanguage, Settings };

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
});

// The i18n instance is shared by all tests. Without the reset, a test that switched to Japanese
// would leave the next one looking for English names such as "Update" in vain.
afterEach(async () => {
  await closeLaunchDarkly();
  await i18n.changeLanguage('en');
});

/**
 * Returns a function rather than the route, so that a test reads where it is after each press.
 */
async function open(name: keyof typeof screens) {
  const navigation = renderOverHome({ name, screens, others, store });
  // Waits for the feature flags.
  await act(async () => {});
  return { where: () => navigation.getCurrentRoute() };
}

/**
 * The query throws unless exactly one element matches, so a press also checks that the name is
 * unique for its role.
 */
const press = (name: string, role = 'button') => userEvent.press(screen.getByRole(role, { name }));
/**
 * Labels in the order of the tree, including the header's "back".
 */
const rows = () => screen.getAllByRole('button').map((row) => row.props.accessibilityLabel);
/**
 * The newest event comes first, so a count of 1 gives the one sent last.
 */
const latestEvents = (count: number) =>
  getLatestHistory()
    .slice(0, count)
    .map(({ event, data }) => [event, data]);

describe('the settings', () => {
  test('offer visitors the app’s settings, and members also those of their account', async () => {
    await open('Settings');
    const forEverybody = [
      'Language, English',
      'Currency, USD',
      'Feedback',
      'zorvela',
      'Community Guidelines',
      'Privacy Policy',
      'Terms and Conditions',
      'DMCA',
    ];
    // Compares the whole list, so a member's row shown to a visitor would fail here as well as a
    // missing one.
    expect(rows()).toEqual(['back', ...forEverybody]);
    expect(screen.getByText('1.0.0 Build 1')).toBeOnTheScreen();

    // Changed before logging in, so that the record the app receives already has a blocked member.
    server.world.people.named('robin').blockedUsers = [server.world.people.named('kenji')._id];
    // The screen is already mounted, so the login has to run inside `act` for the new rows to be
    // rendered.
    act(() => void logIn(server, store));
    expect(screen.getByText('Welcome, robin')).toBeOnTheScreen();
    expect(rows().slice(-4)).toEqual(['Share Profile', 'Blocked Members', 'Delete Account', 'Log Out']);
  });

  test('show the home country’s currency when none is chosen', async () => {
    server.world.people.named('robin').homeCountryCode = 'JP';
    logIn(server, store);
    // Without a currency code the action stands for no choice, and the home country JP leads to
    // JPY.
    store.dispatch({ type: UPDATE_CURRENCY });
    await open('Settings');
    expect(rows()).toContain('Currency, JPY');
  });

  test('open the page of poked businesses with the viewer’s restaurants and brands', async () => {
    // The id "b" is in both restaurant lists but may appear once in the result: a, b and b, c
    // become a, b, c. Brands are passed separately.
    Object.assign(server.world.people.named('robin'), {
      voted: ['a', 'b'],
      reviewPoked: ['b', 'c'],
      pokedBrands: ['d'],
      reviewPokedBrands: [],
    });
    logIn(server, store);
    const { where } = await open('Settings');
    await press('Poked');
    const restaurants = ['a', 'b', 'c'];
    expect(where()).toMatchObject({ name: 'Poked', params: { poked: restaurants, restaurants, brands: ['d'] } });
    expect(latestEvents(1)).toEqual([['settings_navigation_poked-button-pressed', undefined]]);
    // Without a first list the result is empty, even though the second has an id.
    expect(pokedIds(undefined, ['a'])).toEqual([]);
  });

  test('open a policy inside the app, and report which one', async () => {
    const { where } = await open('Settings');
    await press('DMCA');
    const uri = 'http://sandbox.test/site/policies/copyright';
    expect(where()).toMatchObject({ name: 'WebViewContainer', params: { uri, screen: 'settings' } });
    expect(latestEvents(2)).toEqual([
      ['tap link', { screen_name: 'settings', link_url: uri }],
      ['view policy', { screen: 'settings', policy: 'DMCA' }],
    ]);
  });

  test('handle the phone’s back button only while they are in front', async () => {
    const { where } = await open('Settings');
    await press('zorvela');
    expect(where()?.name).toBe('AboutUs');
    // Settings stays mounted beneath the pushed page, so its handler must let go of the button;
    // false means that nobody handled the press.
    expect(pressBack()).toBe(false);
    await press('back');
    expect(where()?.name).toBe('Settings');
    act(() => void pressBack());
    expect(where()?.name).toBe('Home');
    expect(latestEvents(1)).toEqual([['tap back', { source_screen: 'settings', destination_screen: 'profile' }]]);
  });

  test('close when the member logs out, and the session ends', async () => {
    // Stored by hand, so that the last check can show that logging out removes it.
    await setItem('token', server.tokenOf('robin'));
    logIn(server, store);
    const { where } = await open('Settings');
    await press('Log Out');
    expect(where()?.name).toBe('Main');
    expect(selectViewerId(store.getState())).toBeUndefined();
    expect(latestEvents(1)).toEqual([['settings_auth_logged-out', undefined]]);
    // The token may be removed from storage after the press has returned, hence the wait.
    await waitFor(async () => expect(await getItem('token')).toBeUndefined());
  });

  test('share one invitation, even if the button is pressed again while its link is being created', async () => {
    logIn(server, store);
    await open('Settings');
    // Emptied in place, because the recorder keeps adding to this same array.
    sharedContents.length = 0;
    // The delay keeps the row busy long enough for a second press.
    server.beSlow(500);
    await press('Share Profile');
    expect(screen.getByRole('button', { name: 'Share Profile' })).toBeBusy();
    // Lands on a disabled row, so the count below stays at 1.
    await press('Share Profile');
    await waitFor(() => expect(screen.getByRole('button', { name: 'Share Profile' })).not.toBeBusy());
    expect(sharedContents).toHaveLength(1);
    expect(sharedContents[0]?.content.message).toContain('Use my code ROBIN');
    const { _id } = selectViewer(store.getState());
    expect(latestEvents(1)).toEqual([['share user', { user_id: _id, username: 'robin', is_user_viewer: true }]]);
  });

  test('unlink a tester’s payment account and restart the app, even offline', async () => {
    const robin = server.world.people.named('robin');
    // Two accounts, of which just the one of the home country SG may go. That US remains shows
    // that the country code reaches the server.
    Object.assign(robin, { homeCountryCode: 'SG', stripe: { SG: { sellerId: 's' }, US: { sellerId: 'u' } } });
    // Flags have to be set before the client is initialized, and the row is awaited below because
    // it depends on one.
    server.world.flags['de-link-stripe-account'] = true;
    await initializeLaunchDarkly();
    logIn(server, store);
    await open('Settings');
    // The counter is not reset between tests, so the test counts from its present value.
    const before = restarts.count;

    await screen.findByText('Delink Stripe Account');
    await press('Delink Stripe Account');
    shownDialogs.at(-1)?.press('No');
    // The first round runs online and ends by going offline. In the second the request fails, yet
    // the app restarts again: the count goes from before + 1 to before + 2, while the accounts
    // stay as they were.
    for (const expected of [1, 2]) {
      await press('Delink Stripe Account');
      shownDialogs.at(-1)?.press('Yes');
      await waitFor(() => expect(restarts.count).toBe(before + expected));
      expect(robin.stripe).toEqual({ US: { sellerId: 'u' } });
      server.goOffline();
    }
  });
});

describe('the language', () => {
  // Gives null when no option is checked, and throws if there are several.
  const chosen = () => screen.queryByRole('radio', { checked: true });

  test('changes on pressing "Update", in the app, on the phone and on the server', async () => {
    logIn(server, store);
    // Emptied after the login, so that only calls made by the change of language are compared.
    marketingRecorder.calls.length = 0;
    const { where } = await open('ChangeLanguage');
    expect(screen.getAllByRole('radio')).toHaveLength(5);
    expect(within(chosen()!).getByText('English')).toBeOnTheScreen();
    await press('日本語', 'radio');
    // Going back to the current language leaves nothing to update, so the button is disabled
    // again.
    await press('English', 'radio');
    expect(screen.getByRole('button', { name: 'Update' })).toBeDisabled();

    await press('日本語', 'radio');
    await press('Update');
    expect(where()?.name).toBe('Home');
    // The store, the translations and the date library each hold a language of their own, and all
    // three have to agree.
    expect([selectDeviceLanguage(store.getState()), i18n.language, dayjs.locale()]).toEqual(['ja', 'ja', 'ja']);
    expect(await getItem('language')).toBe('ja');
    // The first attribute is set for everybody, the second only for a viewer with an id.
    expect(marketingRecorder.calls.map(({ given }) => given)).toEqual([
      ['Language', 'ja'],
      ['App Language', 'ja'],
    ]);
    expect(latestEvents(1)).toEqual([['change language', { from: 'en', to: 'ja', screen_name: 'settings' }]]);
    // The profile update is not awaited by the thunk, so the server may learn of it after the
    // screen has closed.
    await waitFor(() => expect(server.world.people.named('robin').appLanguage).toBe('ja'));
  });

  test('can be Chinese or French if their flags are on, also for a visitor', async () => {
    Object.assign(server.world.flags, { 'show-app-in-french': true, 'show-app-in-chinese': true });
    await initializeLaunchDarkly();
    await open('ChangeLanguage');
    await screen.findByText('Français');
    // The five languages that need no flag, and the two that do.
    expect(screen.getAllByRole('radio')).toHaveLength(7);
    await press('中文', 'radio');
    await press('Update');
    // The date library names Chinese "zh-cn" where the app says "zh", so the code has to be
    // translated on the way.
    expect([selectDeviceLanguage(store.getState()), dayjs.locale()]).toEqual(['zh', 'zh-cn']);
    // A visitor has no profile, so no update may be sent.
    expect(server.requests.filter(({ method }) => method === 'PUT')).toEqual([]);
  });
});

test('a chosen currency is applied and stored, and one that is not offered leaves no option selected', async () => {
  // A currency in the store that the screen does not list: no radio is checked, and "Update" waits
  // for a choice.
  store.dispatch({ type: UPDATE_CURRENCY, currencyCode: 'NOK' });
  const { where } = await open('ChangeCurrency');
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  expect(screen.getByRole('button', { name: 'Update' })).toBeDisabled();
  await press('EUR', 'radio');
  await press('Update');
  await waitFor(() => expect(where()?.name).toBe('Home'));
  expect(selectCurrency(store.getState())).toBe('EUR');
  expect(await getItem('currencyCode')).toBe('EUR');
});

test('the page about the product leads to its social networks', async () => {
  await open('AboutUs');
  await press('LinkedIn', 'link');
  // The recorder keeps links of earlier tests, so the last one counts.
  expect(openedLinks.at(-1)).toBe('http://sandbox.test/site/social/linkedin');
});
