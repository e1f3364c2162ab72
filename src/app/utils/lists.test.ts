import { findTop, sortAlphabetically } from './lists';

test('findTop puts the most frequent values first, and equally frequent ones in their original order', () => {
  expect(findTop(['thai', '10', 'vegan', 'vegan', 'cafe', '10'], 3)).toEqual(['10', 'vegan', 'thai']);
  expect(findTop(undefined, 3)).toEqual([]);
});

test('sortAlphabetically puts upper case before lower case', () => {
  expect(['b', 'a', 'B', 'a'].sort(sortAlphabetically)).toEqual(['B', 'a', 'a', 'b']);
});
