import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { useSaveAttempt } from './saving/useSaveAttempt';
import { useReadOnOpen } from './useReadOnOpen';

const breakDown = () => Promise.reject(new Error('Nobody expected this'));

test('a read that rejects counts as failed', async () => {
  const { result } = renderHook(() => useReadOnOpen('list', breakDown));
  await act(async () => {});
  expect(result.current.status).toBe('failed');
});

test('a save that rejects shows an error and allows the next one', async () => {
  const inFront = { isFocused: () => true } as never;
  const wrapper = (props: PropsWithChildren) => <NavigationContext.Provider value={inFront} {...props} />;
  const { result } = renderHook(useSaveAttempt, { wrapper });
  await act(async () => result.current.attempt(breakDown));
  expect(result.current).toMatchObject({ isSaving: false, errorModal: { props: { visible: true } } });
});
