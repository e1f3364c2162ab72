import { act, fireEvent, screen } from '@testing-library/react-native';

import { asVisitor, listInFront, openPage, press, reachEnd, settle } from '@test/openPage';
import type { startSandbox } from '@test/startSandbox';

import { i18n } from '@/i18n/i18n';
import { openedLinks } from '@/platform/links.web';
import { ERROR_FETCHING_IP_COUNTRY, RECEIVED_IP_COUNTRY } from '@/state/location/actionTypes';
import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import { inKilometres } from './outlet';
import { Retailers } from './Retailers';
import { shortened } from './shortened';
import { WhereToBuy } from './WhereToBuy';

jest.useFakeTimers();

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

/** Tells the store that the viewer is in Singapore. */
function locate() {
  const position = { lat: 1.285, lng: 103.832 };
  const data = { json: {}, city: '', region: '', countryCode: 'SG', position };
  store.dispatch({ type: RECEIVED_IP_COUNTRY, data } as never);
}

beforeEach(() => {
  ({ server, store } = asVisitor());
  locate();
});

const scramble = () => server.world.products.named('Mung bean scramble');
const screens = { Retailers, WhereToBuy };

const open = (name: keyof typeof screens, params: object, wait?: number) =>
  openPage({ name, params, screens, others: ['WebViewContainer'], store, wait });

const rows = () => listInFront().data.length;

describe('the shops suggested by members', () => {
  const pagesAsked = () =>
    server.requests
      .filter(({ path }) => path.endsWith('v2/retailers'))
      .map(({ query }) => `${query.countryCodes} ${query.page ?? ''}`.trim());
  const chooseCountry = async (from: string, to: string) => {
    await press(from);
    fireEvent.changeText(screen.getByLabelText('Search'), to);
    await press(`change country to ${to}`);
  };

  test('shops from anywhere are shown until the viewer’s country is known', async () => {
    store = makeStore();
    await open('Retailers', { productId: scramble()._id });
    expect(screen.getByText('Anywhere')).toBeOnTheScreen();
    expect(rows()).toBe(20);
    act(locate);
    await settle();
    expect(screen.getByText('Singapore')).toBeOnTheScreen();
    expect([rows(), pagesAsked()]).toEqual([20, ['', 'SG']]);
  });

  test('the shops load in pages, and stay while the next page is loading or fails', async () => {
    await open('Retailers', { productId: scramble()._id });
    expect(screen.getByText('Where to buy')).toBeOnTheScreen();
    server.refuse({ path: 'v2/retailers', status: 500 });
    await reachEnd();
    await reachEnd();
    expect([rows(), pagesAsked()]).toEqual([20, ['SG', 'SG 2']]);
    server.comeBack();
    await press('Retry');
    for (let page = 0; page < 4; page += 1) await reachEnd();
    expect(pagesAsked()).toEqual(['SG', 'SG 2', 'SG 2', 'SG 3', 'SG 4']);
    expect(rows()).toBeGreaterThan(60);
  });

  test('the shops of the chosen country are shown, with one request for each country', async () => {
    await open('Retailers', { productId: scramble()._id, hasPurchaseLink: true });
    expect(screen.getByText('Other buying options')).toBeOnTheScreen();
    await chooseCountry('Singapore', 'Iceland');
    expect(screen.getByText('No results found')).toBeOnTheScreen();
    await chooseCountry('Iceland', 'Singapore');
    expect([rows(), pagesAsked()]).toEqual([20, ['SG', 'IS']]);
  });

  test.each([
    ['https://vegexpress.example/', 'vegexpress.example', 'https://vegexpress.example/'],
    ['kebun.example/shop/', 'kebun.example/shop', 'https://kebun.example/shop/'],
    ['javascript:alert(1)', 'javascript:alert(1)', undefined],
    ['', undefined, undefined],
  ])('a web store with the address "%s" shows %s and opens %s', async (website, text, uri) => {
    server.world.retailers.named('Veg Express').website = website;
    const { where } = await open('Retailers', { productId: scramble()._id });
    if (text) expect(screen.getByText(text)).toBeOnTheScreen();
    await press(/^Veg Express/);
    expect((where()?.params as { uri?: string }).uri).toBe(uri);
    expect(getLatestHistory()[0]).toMatchObject({ event: 'tap retailer', data: { retailer_type: 'online' } });
  });

  test('no shops are found when the server answers 404', async () => {
    server.refuse({ path: 'v2/retailers', status: 404 });
    await open('Retailers', { productId: scramble()._id });
    expect(screen.getByText('No results found')).toBeOnTheScreen();
  });

  test('no shops are requested for an invalid product id', async () => {
    await open('Retailers', { productId: '../users' });
    expect(screen.getByText('No results found')).toBeOnTheScreen();
    expect(pagesAsked()).toEqual([]);
  });
});

describe('the shops nearby', () => {
  test('the shops nearby are requested once the viewer’s position is known', async () => {
    store = makeStore();
    await open('WhereToBuy', { slugId: scramble().slugId });
    expect(screen.queryByText('No results found')).toBeNull();
    expect(server.requests).toEqual([]);
    act(locate);
    await settle();
    expect(rows()).toBe(30);
  });

  test('the viewer’s position is looked up again if that failed at the start, and once more at a retry', async () => {
    store = makeStore();
    store.dispatch({ type: ERROR_FETCHING_IP_COUNTRY });
    server.refuse({ path: 'ipinfo', status: 500 });
    await open('WhereToBuy', { slugId: scramble().slugId });
    expect(screen.queryByText('No results found')).toBeNull();
    server.comeBack();
    await press('Retry');
    expect(rows()).toBe(30);
  });

  test('the shops nearby load after a retry, and open on a map', async () => {
    const { slugId } = scramble();
    server.goOffline();
    await open('WhereToBuy', { productName: scramble().name, slugId }, 70_000);
    server.comeBack();
    await press('Retry');
    expect(rows()).toBe(30);
    fireEvent.press(screen.getAllByText(/^\d\.\d+km$/)[0]!);
    await settle();
    expect(openedLinks.at(-1)).toMatch(/mlat=1\.2\d*&mlon=103\.8/);
  });

  test.each([[undefined], ['follow'], ['00000000']])(
    'no shops nearby are found for the product id %s',
    async (slugId) => {
      await open('WhereToBuy', { slugId });
      expect(screen.getByText('No results found')).toBeOnTheScreen();
    },
  );

  test('no shops nearby are found when the server answers with an empty object', async () => {
    server.refuse({ path: 'retailerOutlets', status: 200, body: {} });
    await open('WhereToBuy', { slugId: scramble().slugId });
    expect(screen.getByText('No results found')).toBeOnTheScreen();
  });

  test('distances have a decimal comma in French', async () => {
    await act(() => i18n.changeLanguage('fr'));
    const distances = [2.5, 0.126, 3].map(inKilometres);
    await act(() => i18n.changeLanguage('en'));
    expect([distances, inKilometres(2.5)]).toEqual([['2,5', '0,13', '3'], '2.5']);
  });
});

test('a text that is longer than allowed is shortened, and ends in "..."', () => {
  expect([shortened('a'.repeat(20), 20), shortened('é'.repeat(21), 20)]).toEqual([
    'a'.repeat(20),
    `${'é'.repeat(17)}...`,
  ]);
});
