/*
 * Renders the toast against a sandbox server and a real store, with a logged-in buyer and one
 * listing whose seller may have a `partner`. Each row checks the title, the one control offered,
 * the tracked payment event and whether impact data is being fetched.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { logIn } from '@test/logIn';
import { renderWithStore } from '@test/renderApp';
import { startSandbox } from '@test/startSandbox';

import { UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import { TransactionSuccessToast } from './TransactionSuccessToast';

const hint = 'Follow up with seller in chat';

// The last row pairs a partner with pickup to prove that a donation wins: it gets the close
// button, not the chat hint.
test.each([
  ['a pickup from a member', undefined, 'delivery.pickup', 'Purchase successful', [hint]],
  ['a parcel from a member', undefined, 'delivery.post', 'Purchase successful', ['close']],
  ['a charity', 'p', 'delivery.pickup', 'Donation successful', ['close']],
])(
  'the message after a purchase has the right title and button for %s',
  async (_, partner, deliveryTitle, title, ending) => {
    const server = startSandbox();
    const store = makeStore();
    const { _id: user_id } = logIn(server, store);
    store.dispatch({ type: UPDATED_REVIEWS, _id: 'l', value: { user: { _id: 's', username: 'seller', partner } } });
    renderWithStore(<TransactionSuccessToast deliveryTitle={deliveryTitle} itemName="Steamer" listingId="l" />, store);

    expect(screen.getByText(title)).toBeOnTheScreen();
    // A query that finds nothing gives null, which the filter drops, so showing both controls or
    // neither fails too.
    const shown = [screen.queryByText(hint) && hint, screen.queryByLabelText('close message icon') && 'close'];
    expect(shown.filter(Boolean)).toEqual(ending);
    expect(getLatestHistory()[0]).toMatchObject({ event: 'payment success', data: { listing_id: 'l', user_id } });
    // A purchase earns credits, but a donation does not.
    expect(store.getState().impact.isFetching).toBe(!partner);
    // Lets the request from the purchase rows finish within the test; the donation row passes at
    // once.
    await waitFor(() => expect(store.getState().impact.isFetching).toBe(false));
  },
);
