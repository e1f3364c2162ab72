import { act, fireEvent, screen } from '@testing-library/react-native';

import { reviewRecord } from '@sandbox/records/reviews';
import { logIn } from '@test/logIn';
import { renderWithStore } from '@test/renderApp';
import { startSandbox } from '@test/startSandbox';

import { patience } from '@/api/doubt';
import { services } from '@/services/services';
import { useAppSelector } from '@/state/hooks';
import { selectReview } from '@/state/reviews/selectors';
import { makeStore } from '@/state/store';

import { isCardReview } from '../card/cardReview';
import { SalesPostContextMenu } from './SalesPostContextMenu';

jest.useFakeTimers();
afterEach(() => jest.restoreAllMocks());

function Menu({ listingId }: { listingId: string }) {
  const review = useAppSelector((state) => selectReview(state, listingId));
  return isCardReview(review) && <SalesPostContextMenu closeModal={() => {}} review={review} />;
}

function begin(username: string) {
  const server = startSandbox();
  const store = makeStore();
  logIn(server, store, username);
  const seller = server.world.people.named(username)._id;
  const listing = server.world.reviews.find(({ type, user }) => type === 'sales' && user === seller)!;
  const { _id } = listing;
  store.dispatch({ type: 'RECEIVED_REVIEW', _id, data: reviewRecord(server.world, listing) });
  renderWithStore(<Menu listingId={_id} />, store);
  return { server, store, listing, _id };
}

test('a listing stays sold when an earlier edit of it arrives late', async () => {
  const { server, store, listing, _id } = begin('robin');
  store.dispatch({ type: 'EDIT_LISTING', review: reviewRecord(server.world, listing) });
  const { salesPost } = store.getState().reviews;
  server.refuse({ method: 'PUT', path: _id, status: 504, takes: 100, times: 1 });
  const sales = { ...salesPost.sales, price: { amount: '3', currency: 'SGD' } };
  void store.dispatch(services.post.updateReview({ review: { ...salesPost, sales } }));
  await act(() => jest.advanceTimersByTimeAsync(20));
  fireEvent.press(screen.getByText('Mark as Sold'));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(listing.sales).toMatchObject({ status: 'sold', price: { amount: '3' } });
  expect(screen.getByText('Mark as Available')).toBeOnTheScreen();
});

test.each([
  ['robin', 'Mark as Sold', 'Mark as Available'],
  ['reefwatch', 'End campaign', 'Restart campaign'],
])('the listing of %s changes by "%s" and "%s" only once the server agrees', async (username, end, restart) => {
  const { server, store, listing, _id } = begin(username);
  const press = async (text: string) => {
    fireEvent.press(screen.getByText(text));
    // A change during the request must not be lost.
    act(() => void store.dispatch({ type: 'LIKING_REVIEW', reviewID: _id }));
    await act(() => jest.advanceTimersByTimeAsync(400));
  };

  server.refuse({ path: _id, status: 500, times: 1 });
  await press(end);
  expect(listing.sales?.status).toBe('on sale');
  await press(end);
  expect(listing.sales?.status).toBe('sold');
  expect(selectReview(store.getState(), _id)?.isLiked).toBe(true);

  const elsewhere = { text: 'From another phone', sales: { ...listing.sales!, title: 'Another title' } };
  Object.assign(listing, structuredClone(elsewhere));
  await press(restart);
  const expected = { text: elsewhere.text, sales: { ...elsewhere.sales, status: 'on sale' } };
  expect(listing).toMatchObject(expected);
  expect(selectReview(store.getState(), _id)).toMatchObject(expected);

  // The server makes the change, but its answer is lost, so the app has to rely on its last read.
  jest.replaceProperty(patience, 'behind', patience.untilOver);
  server.refuse({ method: 'PUT', path: _id, status: 0, isDone: true, times: 1 });
  await press(end);
  expect(listing.sales?.status).toBe('sold');
  await press(restart);
  expect(screen.getByText(end)).toBeOnTheScreen();
});
