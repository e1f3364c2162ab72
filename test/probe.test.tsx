/*
 * Renders a text through `renderWithStore`, and checks that it is shown and that the store has a
 * `users` state.
 */
import { screen, act } from '@testing-library/react-native';
import { Text } from 'react-native';
import { setItem } from '@/app/storage';
import { renderWithStore } from './renderApp';
import { startSandbox } from './startSandbox';

test('part', () => {
  const { store } = renderWithStore(<Text>hello</Text>);
  expect(screen.getByText('hello')).toBeOnTheScreen();
  expect(store.getState().users).toBeDefined();
});
