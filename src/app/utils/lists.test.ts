import { findTop, sortAlphabetically } from './lists';

test('the most frequent values come first, equal ones in their order', () => {
  expect(findTop(['thai', '10', 'vegan', 'vegan', 'cafe', '10'], 3)).toEqual(['10', 'vegan', 'thai']);
  expect(findTop(undefined, 3)).toEqual([]);
});

test('sorting tells upper from lower case', () => {
  expect(['b', 'a', 'B', 'a'].sort(sortAlphabetically)).toEqual(['B', 'a', 'a', 'b']);
});
