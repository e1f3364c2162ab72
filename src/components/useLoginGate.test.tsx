import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { renderWithStore } from '@test/renderApp';

import { NavigationService } from '@/navigation/NavigationService';
import type { ViewerRecord } from '@/state/records/user';
import { makeStore } from '@/state/store';
import { HANDLE_TOKEN } from '@/state/app/actionTypes';
import { RECEIVED_VIEWER } from '@/state/users/actionTypes';
import { getLatestHistory } from '@/tracking/analytics';

import { flashStore } from './flash/showFlashMessage';
import { useLoginGate } from './useLoginGate';

function FollowButton({ follow }: { follow: () => void }) {
  const [ensureUserIsLoggedIn] = useLoginGate('brand', 'follow_brand', follow);
  return <Text onPress={() => void ensureUserIsLoggedIn()}>Follow</Text>;
}

test('an action that needs a log-in runs for members, while visitors are led to the sign-up instead', () => {
  const follow = jest.fn();
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue('arrived');
  const store = makeStore();
  const { unmount } = renderWithStore(<FollowButton follow={follow} />, store);
  fireEvent.press(screen.getByText('Follow'));
  expect(navigate).toHaveBeenCalledWith(expect.objectContaining({ name: 'SimpleSignUp' }));
  expect(getLatestHistory()[0]).toMatchObject({
    event: 'initiate sign up',
    data: { authentication_type: 'signup', screen_name: 'brand', engagement_action: 'follow_brand' },
  });
  act(() => void store.dispatch({ type: HANDLE_TOKEN, token: 'of a log-in' }));
  fireEvent.press(screen.getByText('Follow'));
  expect(flashStore.get()?.message).toContain('still loading');
  unmount();

  const data: ViewerRecord = { _id: 'v', username: 'robin' };
  store.dispatch({ type: RECEIVED_VIEWER, data });
  renderWithStore(<FollowButton follow={follow} />, store);
  expect(follow).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Follow'));
  expect(follow).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledTimes(1);
});
