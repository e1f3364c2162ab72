/*
 * Gives one row another record and then the first again, noting what is readable right after each
 * change.
 */
import { render, screen } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';
import { Text } from 'react-native';

import { DrawnLater } from './DrawnLater';

function Row({ id, onDrawn }: { id: string; onDrawn?: () => void }) {
  // Having no dependency list, the effect runs whenever `Row` renders, but not when `DrawnLater`
  // alone redraws for its deferred value.
  useLayoutEffect(() => void onDrawn?.());
  return (
    <DrawnLater recordId={id}>
      <Text testID="words">{id}</Text>
    </DrawnLater>
  );
}

test('below another post nobody reads the words of the one before, and on the way back they are there at once', () => {
  render(<Row id="soup" />);
  const readable: unknown[] = [];
  const read = () => readable.push(screen.queryByTestId('words', { includeHiddenElements: false })?.props.children);
  for (const id of ['bread', 'soup']) {
    screen.rerender(<Row id={id} onDrawn={read} />);
    expect(screen.getByTestId('words')).toHaveTextContent(id);
  }
  // "bread" was new, so the old words were hidden; "soup" had been drawn before.
  expect(readable).toEqual([undefined, 'soup']);
});
