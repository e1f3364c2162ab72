/*
 * Renders the phone version of the field with a mocked `onChange`, then checks how the pieces are
 * styled, what a native change event passes on, and when `show` moves the cursor. The steps build
 * on each other: the cursor waits in the component between `show` and the next render.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';

import { ColouredInput } from './colouredInput.tsx';
import type { ColouredInputHandle, ColouredPiece } from './colouredInput.types';

test('on phones the input colours its pieces, reports text and cursor together, and puts the cursor after a mention', async () => {
  const handle = createRef<ColouredInputHandle>();
  const change = jest.fn();
  const field = (...pieces: ColouredPiece[]) => (
    <ColouredInput
      font={{ fontFamily: 'Montserrat-Regular', fontSize: 14, lineHeight: 20, color: 'black' }}
      handle={handle}
      maxHeight={100}
      minHeight={20}
      onChange={change}
      padding={8}
      pieces={pieces}
      placeholderColor="grey"
      testID="field"
    />
  );
  render(field({ text: 'Hi ' }, { text: '@ann', color: 'blue' }, { text: '@ben', color: 'blue', fontFamily: 'Bold' }));
  expect(screen.getByText('Hi ')).toHaveStyle({ color: 'black' });
  expect(screen.getByText('@ann')).toHaveStyle({ color: 'blue' });
  expect(screen.getByText('@ben')).toHaveStyle({ color: 'black', fontFamily: 'Bold' });

  const selection = { start: 2, end: 2 };
  fireEvent(screen.getByTestId('field'), 'change', { nativeEvent: { text: 'Hi', selection, eventCount: 1 } });
  expect(change).toHaveBeenCalledWith({ text: 'Hi', selection });

  // `ColouredInput` has the same `testID`, but only the inner `TextInput` is given `multiline`.
  const { instance } = screen.UNSAFE_getByProps({ testID: 'field', multiline: true });
  instance.setSelection = jest.fn();
  handle.current?.show('@ann ', 5);
  expect(instance.focus).toHaveBeenCalled();
  expect(instance.setSelection).not.toHaveBeenCalled();
  screen.rerender(field({ text: '@ann', color: 'blue' }, { text: ' ' }));
  await waitFor(() => expect(instance.setSelection).toHaveBeenCalledWith(5, 5));
  // The wanted cursor was used up by the render before, so this one must not move it again.
  // Waiting a frame gives a wrong second call time to show up.
  screen.rerender(field({ text: '@ann', color: 'blue' }));
  await new Promise((resolve) => requestAnimationFrame(resolve));
  expect(instance.setSelection).toHaveBeenCalledTimes(1);
});
