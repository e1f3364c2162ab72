/*
 * Calls the responder props of the phone's drag handle directly, since no real touch system runs
 * in tests, and records what the three callbacks receive.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';

import { DragHandle } from './dragHandle.tsx';

test('on phones a drag handle keeps the touch from start to end and reports its moves', () => {
  const heard: unknown[] = [];
  render(
    <DragHandle
      onDragEnd={() => heard.push('end')}
      onDragMove={(y) => heard.push(y)}
      onDragStart={(y) => heard.push(`from ${y}`)}
    >
      <Text>Grip</Text>
    </DragHandle>,
  );
  const handle = screen.UNSAFE_getByType(View);
  const at = (pageY: number) => ({ nativeEvent: { pageY } });
  expect([handle.props.onStartShouldSetResponder(), handle.props.onResponderTerminationRequest()]).toEqual([
    true,
    false,
  ]);
  // The result matters as much as the callback: true keeps Android's native lists from taking the
  // touch.
  expect(handle.props.onResponderGrant(at(100))).toBe(true);
  fireEvent(handle, 'responderMove', at(140));
  // Ends the drag by a system cancellation, not a release, which must also report 'end'.
  fireEvent(handle, 'responderTerminate', at(140));
  expect(heard).toEqual(['from 100', 140, 'end']);
});
