/*
 * Exercises ReviewMediaSection inside a real navigator: taps, page turns and closing a video,
 * judged by the three callbacks, the current route and the recorded analytics. Each test calls
 * open first, because tap and pagerOn search whatever is rendered at that moment. Time stands
 * still until wait moves it, so a test decides exactly which taps belong together.
 */
import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen, within } from '@testing-library/react-native';

import { renderOverHome } from '@test/renderOverHome';

import { setOs } from '@/platform/device.web';
import { PinchableView } from '@/platform/pinchableView';
import type { ImageRecord } from '@/state/records/image';
import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import type { CardReview } from '../card/cardReview';
import { CardContextProvider } from '../public/cardContext';
import { ReviewMediaSection } from '../public/ReviewMediaSection';

// The fake clock also drives Date.now, so two calls of tap without a wait between them carry the
// same time and count as a double tap.
jest.useFakeTimers();

const photo = (_id: string): ImageRecord => ({ _id, path: `https://pictures.test/${_id}.jpg` });
const dishReview: CardReview = { _id: 'r', type: 'dish', dish: { _id: 'd', name: 'Laksa' }, images: [photo('a')] };

const onDoubleTap = jest.fn();
const onPage = jest.fn();
const onVideoEnd = jest.fn();
// The three mocks are shared by the tests, and counts such as toHaveBeenCalledTimes(1) would
// otherwise include calls from earlier ones.
beforeEach(() => jest.clearAllMocks());

const Row = ({ route }: { route: { params: { review: CardReview } } }) => (
  <CardContextProvider index={3} screen="feed">
    <ReviewMediaSection
      claps={0}
      onDoubleTap={onDoubleTap}
      onPage={onPage}
      onVideoEnd={onVideoEnd}
      review={route.params.review}
    />
  </CardContextProvider>
);

/** Renders the media in a row of a list. `show` reuses the row for another post. */
function open(review: CardReview) {
  const others = ['Dish', 'Product'];
  // Dish and Product are registered beside the row so that a push has a route to land on, which
  // where() then names.
  const navigation = renderOverHome({ name: 'Row', params: { review }, screens: { Row }, others, store: makeStore() });
  return {
    where: () => navigation.getCurrentRoute(),
    show: (next: CardReview) => act(() => navigation.dispatch(CommonActions.setParams({ review: next }))),
  };
}

/** `timestamp` is the time of the touch, which a phone may report late. */
const tap = (timestamp = Date.now()) =>
  fireEvent.press(screen.getByLabelText('optimized image'), { nativeEvent: { timestamp } });
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const pagerOn = (page: string) => screen.getByLabelText(page);
/**
 * A page counts as 750 wide here, so 0.4 scrolls to 300 and 0.6 to 450, on either side of the
 * halfway point at 375.
 */
const turnTo = (page: number, from: string) =>
  fireEvent(pagerOn(from), 'scroll', { currentTarget: { scrollLeft: page * 750, style: {} } });

test('a single tap opens the dish after the time for a double tap, and is reported to analytics', () => {
  const { where } = open(dishReview);
  tap();
  // 200 ms is still within the 250 ms pause, so nothing may open yet. The next 100 ms reach 300,
  // past the pause and the short extra wait after it.
  wait(200);
  expect(where()?.name).toBe('Row');
  wait(100);
  expect(where()).toMatchObject({ name: 'Dish', params: { dish: { _id: 'd' }, previousScreen: 'feed' } });
  // The newest event comes first, so the media event, which is sent second, heads the list.
  const [tapMedia, tapPhoto] = getLatestHistory();
  expect(tapPhoto).toMatchObject({ event: 'single tap review photo', data: { review_id: 'r', list_index: 3 } });
  expect(tapMedia).toMatchObject({ event: 'tap media', data: { image_id: 'a', media_index: 0, dish_id: 'd' } });
});

test('a double tap likes at once without opening the dish, and a third tap is ignored', () => {
  const { where } = open(dishReview);
  tap();
  tap();
  expect(onDoubleTap).toHaveBeenCalledTimes(1);
  tap();
  wait(1000);
  expect(onDoubleTap).toHaveBeenCalledTimes(1);
  expect(where()?.name).toBe('Row');
});

test('a double tap is recognised by the times of the touches, even if the phone reports them late', () => {
  const { where } = open(dishReview);
  const start = Date.now();
  tap(start);
  // After 250 ms the first timer has fired but has only queued the real single tap. The next tap,
  // 200 ms after the first by its own time, must still cancel that.
  wait(250);
  tap(start + 200);
  wait(1000);
  expect(onDoubleTap).toHaveBeenCalledTimes(1);
  expect(where()?.name).toBe('Row');

  tap(start + 2000);
  // The touches are 400 ms apart, so each counts as a first tap. The second clears the timer of
  // the first, and the dish opens once.
  tap(start + 2400);
  wait(1000);
  expect(onDoubleTap).toHaveBeenCalledTimes(1);
  expect(where()?.name).toBe('Dish');
});

test('the photo’s button is inside the pinchable view, so that iOS reports a second tap', () => {
  setOs('ios');
  open(dishReview);
  expect(within(screen.UNSAFE_getByType(PinchableView)).getByRole('button')).toBeOnTheScreen();
  setOs('android');
});

// The first two cases keep the dish in the record, which shows that the type decides and not the
// mere presence of a dish.
test.each([
  ['a post', { type: 'general' }],
  ['a listing', { type: 'sales' }],
  ['a review whose dish is gone', { dish: undefined }],
] as [string, Partial<CardReview>][])('one tap on a photo of %s does nothing', (_, changes) => {
  const { where } = open({ ...dishReview, ...changes });
  tap();
  wait(1000);
  expect(where()?.name).toBe('Row');
});

test('each page turn is reported once, and another post in the row starts at its first photo', () => {
  const album: CardReview = { _id: 'album', type: 'general', images: ['a', 'b', 'c'].map(photo) };
  const { show } = open(album);
  turnTo(0.4, '1 / 3');
  expect(onPage).not.toHaveBeenCalled();
  turnTo(0.6, '1 / 3');
  turnTo(1, '2 / 3');
  // Crossing the halfway point reports page 1, and arriving there fully must not report it again.
  expect(onPage.mock.calls).toEqual([[1]]);

  // The row is still on its second page here, so the label 1 / 2 proves that the page was reset.
  show({ ...album, _id: 'another', images: ['d', 'e'].map(photo) });
  expect(pagerOn('1 / 2')).toBeOnTheScreen();
});

test('closing a video reports how far it was watched', () => {
  const video = { _id: 'v', path: 'still.jpg', type: 'video/mp4', video: { path: 'clip.mp4', duration: 9 } };
  open({ _id: 'r', type: 'general', images: [video] });
  fireEvent.press(screen.getByLabelText('play video'));
  act(() => screen.UNSAFE_getByType('video' as never).props.onTimeUpdate({ currentTarget: { currentTime: 4 } }));
  fireEvent.press(screen.getByLabelText('close'));
  expect(onVideoEnd).toHaveBeenCalledWith('v', 4);
});
