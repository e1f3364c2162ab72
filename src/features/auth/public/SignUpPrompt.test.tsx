import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react-native';

import { NavigationService } from '@/navigation/NavigationService';
import { getLatestHistory } from '@/tracking/analytics';
import { renderWithStore } from '@test/renderApp';

import { SignUpPrompt } from './SignUpPrompt';

const show = (prompt: React.ReactElement) => renderWithStore(<NavigationContainer>{prompt}</NavigationContainer>);
const events = () => getLatestHistory().map(({ event, data }) => [event, data?.screen_name ?? data?.screen]);

test('the sign-up prompt leads to the sign-up, unless its screen passes another function', () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue('arrived');
  show(<SignUpPrompt screen="impact" text="" />);
  expect(screen.getByText(/Support a cause you care about/)).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Sign up or log in'));
  expect(navigate).toHaveBeenCalledWith(expect.objectContaining({ name: 'SimpleSignUp' }));
  expect(events()).toEqual([
    ['initiate sign up', 'impact'],
    ['initiate sign up', 'impact'],
    ['view sign up or log in prompt', 'impact'],
  ]);

  const openSettings = jest.fn();
  show(<SignUpPrompt buttonFunction={openSettings} screen="activity" text="Nothing here yet" />);
  fireEvent.press(screen.getByText('Turn on notifications'));
  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(events().slice(0, -3)).toEqual([['view permissions prompt', 'activity']]);
});
