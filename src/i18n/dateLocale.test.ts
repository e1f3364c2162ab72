import dayjs from 'dayjs';

import { setDateLocale } from './dateLocale';

afterEach(() => setDateLocale('en'));

// The date library keeps its language without a word when it does not know the new one.
test.each([
  ['en', 'March'],
  ['es', 'marzo'],
  ['fr', 'mars'],
  ['it', 'marzo'],
  ['ja', '3月'],
  ['pt', 'março'],
  ['zh', '三月'],
] as const)('dates in %s', (code, month) => {
  setDateLocale(code);
  expect(dayjs('2024-03-04').format('MMMM')).toBe(month);
});
