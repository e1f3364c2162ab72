import { renderHook } from '@testing-library/react-native';

import { useDrawnInSteps } from './useDrawnInSteps';

interface TestRecord {
  id: string;
  length: number;
}

/** Shows several records in the same row, one after the other. Returns each number of parts that was drawn. */
function drawnOf(first: TestRecord, ...others: TestRecord[]): string[] {
  const seen = new Set<string>();
  const { rerender } = renderHook(({ id, length }: TestRecord) => seen.add(`${id} ${useDrawnInSteps(id, length)}`), {
    initialProps: first,
  });
  for (const record of others) rerender(record);
  return [...seen];
}

test('a record with many parts is drawn five parts at a time, but all at once when it is shown again', () => {
  const [talk, chat, word] = [
    { id: 'talk', length: 12 },
    { id: 'chat', length: 9 },
    { id: 'word', length: 1 },
  ];
  expect(drawnOf(talk, chat, word)).toEqual(['talk 5', 'talk 10', 'talk 15', 'chat 5', 'chat 10', 'word 5']);
  expect(drawnOf(word, talk)).toEqual(['word 5', 'talk 15']);
});
