/*
 * Checks that `useRecordState` starts again from its initial value whenever the row gets another
 * record id.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useRecordState } from './useRecordState';

test('a row’s state is reset with each record, even with one that it has shown before', () => {
  const { result, rerender } = renderHook((id: string) => useRecordState(id, 'closed'), { initialProps: 'a' });
  const [, setOfA] = result.current;
  act(() => setOfA('open'));
  expect(result.current[0]).toBe('open');
  rerender('b');
  // This setter belongs to `a`, so it must leave `b` alone.
  act(() => setOfA('late'));
  expect(result.current[0]).toBe('closed');
  rerender('a');
  expect(result.current[0]).toBe('closed');
});
