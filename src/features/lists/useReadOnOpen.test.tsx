/*
 * Checks that a rejected promise does not leave `useReadOnOpen` or `useSaveAttempt` waiting, but
 * ends in a state that the screens can show.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { useSaveAttempt } from './saving/useSaveAttempt';
import { useReadOnOpen } from './useReadOnOpen';

/**
 * A function, so that each promise is made, and rejected, only when a hook calls it.
 */
const reject = () => Promise.reject(new Error('Unexpected'));

test('if reading a list rejects, the read counts as failed', async () => {
  const { result } = renderHook(() => useReadOnOpen('list', reject));
  // Gives the rejection time to reach the state.
  await act(async () => {});
  expect(result.current.status).toBe('failed');
});

test('if saving an item rejects, an error is shown and the next save is possible', async () => {
  // `useSaveAttempt` opens its modal only on a focused screen, and otherwise shows a short
  // message.
  const inFront = { isFocused: () => true } as never;
  const wrapper = (props: PropsWithChildren) => <NavigationContext.Provider value={inFront} {...props} />;
  const { result } = renderHook(useSaveAttempt, { wrapper });
  await act(async () => result.current.attempt(reject));
  expect(result.current).toMatchObject({ isSaving: false, errorModal: { props: { visible: true } } });
});
