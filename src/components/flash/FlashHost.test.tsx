import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderWithStore } from '@test/renderApp';
import { StyleSheet, Text } from 'react-native';

import { SafeAreaFlashMessage } from './SafeAreaFlashMessage';
import { showFlashMessage, type FlashOptions } from './showFlashMessage';

const show = (options: FlashOptions) => act(() => showFlashMessage(options));
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/** The position of the host that shows this text. */
function positionOf(text: string) {
  let view = screen.getByText(text).parent;
  while (view && StyleSheet.flatten(view.props.style)?.position !== 'absolute') view = view.parent;
  return StyleSheet.flatten(view?.props.style);
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a new flash message replaces the former one under the status bar, and disappears after its time', () => {
  renderWithStore(<SafeAreaFlashMessage floating />);
  show({ message: 'Saved', duration: 1000 });
  expect(positionOf('Saved')).toMatchObject({ top: 47 });
  pass(900);
  show({ renderCustomContent: () => <Text>Followed</Text>, duration: 1000 });
  expect(screen.queryByText('Saved')).toBeNull();
  pass(900);
  expect(screen.getByText('Followed')).toBeOnTheScreen();
  pass(200);
  expect(screen.queryByText('Followed')).toBeNull();
});

test('a flash message without a time limit stays until it is pressed or, without `hideOnPress`, even after that', () => {
  renderWithStore(<SafeAreaFlashMessage floating position="bottom" />);
  const onPress = jest.fn();
  show({ message: 'Stay', autoHide: false, hideOnPress: false, onPress });
  expect(positionOf('Stay')).toMatchObject({ bottom: 34 });
  // VoiceOver could not reach anything inside an alert, such as a close button.
  expect(screen.queryByRole('alert')).toBeNull();
  pass(60_000);
  fireEvent.press(screen.getByText('Stay'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Stay')).toBeOnTheScreen();

  show({ message: 'Go', autoHide: false, onPress: () => showFlashMessage({ message: 'Gone' }) });
  fireEvent.press(screen.getByRole('alert'));
  expect(screen.queryByText('Go')).toBeNull();
  expect(screen.getByText('Gone')).toBeOnTheScreen();
});
