import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { Path } from 'react-native-svg';

import { reviewRecord } from '@sandbox/records/reviews';
import type { Review } from '@sandbox/world/rows/posts';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { openedLinks } from '@/platform/links.web';
import { settings } from '@/platform/settings';
import type { ReviewEntry } from '@/state/reviews/all';
import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';
import { initializeSignals } from '@/tracking/signals';

import { isCardReview } from '../card/cardReview';
import { TextRatingAndSalesInfo } from '../card/TextRatingAndSalesInfo';
import { CarbonFootprint } from '../public/CarbonFootprint';
import { CardContextProvider } from '../public/cardContext';
import { LinkPreview } from '../public/LinkPreview';
import { Overall } from '../public/Overall';
import { useLinkPreview } from '../public/useLinkPreview';

jest.useFakeTimers();

let server: ReturnType<typeof startSandbox>;
beforeEach(async () => {
  server = startSandbox();
  await initializeSignals();
  openedLinks.length = 0;
  setDefaultAuthorization(settings.loggedOutAccessToken);
});

const settle = (milliseconds = 400) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const requests = (part: string) => server.requests.filter(({ path }) => path.includes(part));
const lastEvent = () => getLatestHistory()[0];

async function show(isWanted: (row: Review) => boolean, changes: Partial<ReviewEntry> = {}) {
  const review = { ...reviewRecord(server.world, server.world.reviews.find(isWanted)!), ...changes };
  const Card = () =>
    isCardReview(review) && (
      <CardContextProvider feedType="country" index={2} screen="feed">
        <LinkPreview entityId={review._id} entityType="post" linkPreview={{ url: 'soup.shop/', title: 'Soup' }} />
        <TextRatingAndSalesInfo openRatings={() => {}} quantity={1} review={review} setQuantity={() => {}} />
      </CardContextProvider>
    );
  const navigation = renderOverHome({ name: 'Card', screens: { Card }, store: makeStore() });
  await settle();
  return { review, where: () => navigation.getCurrentRoute() };
}

const isDish = ({ type, languages }: Review) => type === 'dish' && languages?.[0] === 'en';

test('pressing a long text shows all of it, and is reported once', async () => {
  const end = 'the very end';
  const text = `${'Noodles for everybody! '.repeat(10)}${end}`;
  await initializeSignals();
  const { review } = await show(isDish, { text });
  expect(screen.queryByText(end, { exact: false })).toBeNull();
  fireEvent.press(screen.getByTestId('response-text'));
  fireEvent.press(screen.getByTestId('response-text'));
  await settle();
  expect(screen.getByText(end, { exact: false })).toBeOnTheScreen();
  expect(screen.queryByText('more')).toBeNull();
  const signals = requests('signals').filter(({ body }) => JSON.stringify(body).includes('pressFeedReviewSeeMore'));
  expect(signals).toHaveLength(1);
  expect(JSON.stringify(signals[0]?.body)).toContain(review._id);
});

test('hashtags open in the app, and other sites in the browser', async () => {
  const { where } = await show(isDish, { text: '#ラーメン, see soup.shop/a_(b).' });
  fireEvent.press(screen.getByText('soup.shop/a_(b)'));
  expect(openedLinks).toEqual(['https://soup.shop/a_(b)']);
  fireEvent.press(screen.getByText('Soup'));
  expect(openedLinks).toEqual(['https://soup.shop/a_(b)', 'https://soup.shop/']);
  expect(lastEvent()).toMatchObject({
    event: 'tap link',
    data: { feed_type: 'country', list_index: 2, entity_type: 'post' },
  });

  fireEvent.press(screen.getByText('#ラーメン'));
  expect(JSON.stringify(where())).toContain('"tag":"ラーメン"');
  expect(lastEvent()).toMatchObject({
    event: 'tap link',
    data: { screen_name: 'Card', link_url: '/hashtags/ラーメン' },
  });
});

test('a listing’s text switches to its translation and back, and stays in the original after a failure', async () => {
  const title = 'Savon';
  const { review } = await show(({ type }) => type === 'sales', { languages: ['fr'], text: 'Doux' });
  review.sales!.title = title;
  server.refuse({ path: 'graphql', status: 500, times: 2 });
  const press = async (label: string) => {
    fireEvent.press(screen.getByText(label));
    await settle();
  };
  await press('See Translation');
  expect(screen.getByText('Doux')).toBeOnTheScreen();

  // The next press asks again, also after the clock was set back.
  jest.setSystemTime(Date.now() - 7_200_000);
  await press('See Translation');
  expect(screen.queryByText('Doux')).toBeNull();
  const asked = requests('graphql').length;
  await press('See Original');
  expect(screen.getByText('Doux')).toBeOnTheScreen();
  await press('See Translation');
  expect(requests('graphql')).toHaveLength(asked);
});

test.each([
  [{ languages: [] }, 0],
  [{ languages: ['en', 'fr'] }, 0],
  [{ languages: ['fr'] }, 1],
  [{ languages: ['fr'], text: '' }, 0],
])('a review with %j has %i translation buttons', async (changes, count) => {
  await show(isDish, changes);
  expect(screen.queryAllByText('See Translation')).toHaveLength(count);
});

test('a form previews the first link in its current text', async () => {
  const { result, rerender } = renderHook(({ text }: { text: string }) => useLinkPreview(text), {
    initialProps: { text: 'ab' },
  });
  const write = async (text: string, milliseconds = 1000) => {
    rerender({ text });
    await settle(milliseconds);
    return result.current.linkPreview?.url;
  };
  expect(result.current).toEqual({ isLoading: false });
  expect(await write('soup.shop and cake.shop')).toBe('https://soup.shop');
  server.beSlow(2000);
  await write('cake.shop');
  expect(result.current).toEqual({ isLoading: true });
  server.beSlow(0);
  expect(await write('tart.shop')).toBe('https://tart.shop');
  expect(await write('tart.shop', 5000)).toBe('https://tart.shop');
  expect(await write('')).toBeUndefined();
  expect(result.current.isLoading).toBe(false);
  server.goOffline();
  await write('pie.shop');
  expect(result.current).toEqual({ isLoading: false });
});

test.each([
  [3.5, 3],
  [3.6, 4],
  [5, 5],
  [0.4, 0],
  [undefined, 0],
])('a score of %s fills %i stars, the last one maybe by half', (score, count) => {
  render(<Overall score={score} />);
  const filled: string = screen.UNSAFE_getAllByType(Path)[1]?.props.d;
  expect(filled.match(/M/g) ?? []).toHaveLength(count);
});

test.each([
  ['product', { carbonDelta: 1, carbonBaseline: 8 }, 'Saved 13%'],
  ['product', { carbonDelta: 1, carbonBaseline: 0 }, null],
  ['product', { carbonDelta: -1, carbonBaseline: 8 }, null],
  ['product', { carbonDelta: 1, carbonBaseline: 300 }, null],
  ['product', {}, null],
  ['dish', { carbonDelta: 1, carbonBaseline: 8 }, null],
])('for a %s with %j, the text of the carbon badge is %s', (type, impact, text) => {
  render(<CarbonFootprint impact={impact} type={type} />);
  if (text) fireEvent.press(screen.getByText(text));
  expect(screen.queryAllByText(/^Estimated CO₂ emissions/)).toHaveLength(text ? 1 : 0);
});
