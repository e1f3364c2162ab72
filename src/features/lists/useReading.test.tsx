/*
 * Checks that a rejected promise gives `useReading` the status 'failed', and that `useSaveAttempt`
 * then stops saving and makes its error visible.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useSaveAttempt } from './saving/useSaveAttempt';
import { useReading } from './useReading';

const breakDown = () => Promise.reject(new Error('Nobody expected this'));

test('a reading that breaks down has failed', async () => {
  const { result } = renderHook(() => useReading('list', breakDown));
  // The empty `act` lets the rejection settle before the status is read.
  await act(async () => {});
  expect(result.current.status).toBe('failed');
});

test('so has a save, and the next one can begin', async () => {
  const { result } = renderHook(useSaveAttempt);
  await act(async () => result.current.attempt(breakDown));
  expect(result.current).toMatchObject({ isSaving: false, errorModal: { props: { visible: true } } });
});
